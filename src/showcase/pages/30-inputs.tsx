import { useState } from "react";
import { Icon, type IconProps, Input, Select, SelectItem } from "src/kit";
import { Icons } from "src/theme";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

type AccessoryIcon = Omit<IconProps, "name">;
const Search = (props: AccessoryIcon) => <Icon {...props} name={Icons.SEARCH_OUTLINE} />;
const Eye = (props: AccessoryIcon) => <Icon {...props} name={Icons.EYE_OUTLINE} />;

const cities = () => [
  sample("Beirut", "بيروت"),
  sample("Tripoli", "طرابلس"),
  sample("Sidon", "صيدا"),
  sample("Byblos", "جبيل"),
  sample("Zahle", "زحلة"),
];

function CitySelect({ initial, disabled }: { initial?: number; disabled?: boolean }) {
  const [index, setIndex] = useState(initial);
  return (
    <Select
      size="large"
      label={sample("City", "المدينة")}
      placeholder={sample("Choose a city", "اختر مدينة")}
      selectedIndex={index}
      onSelect={setIndex}
      disabled={disabled}
    >
      {cities().map((city) => (
        <SelectItem key={city} title={city} />
      ))}
    </Select>
  );
}

function Content() {
  const [text, setText] = useState("");
  return (
    <>
      <Section title="Medium">
        <Input placeholder={sample("Search for anything", "ابحث عن أي شيء")} accessoryLeft={Search} />
      </Section>
      <Section title="Large">
        <Input
          size="large"
          label={sample("Title", "العنوان")}
          placeholder={sample("What are you selling?", "ماذا تبيع؟")}
          caption={sample("Mention make, model and age", "اذكر الماركة والطراز والعمر")}
          value={text}
          onChangeText={setText}
        />
        <Input
          size="large"
          label={sample("Password", "كلمة المرور")}
          defaultValue="secret-word"
          secureTextEntry
          accessoryRight={Eye}
        />
        <Input
          size="large"
          status="danger"
          label={sample("Price", "السعر")}
          defaultValue="0"
          caption={sample("The price is too low", "السعر منخفض جدًا")}
        />
        <Input size="large" disabled label={sample("Email", "البريد الإلكتروني")} value="rana@example.com" />
        <Input
          size="large"
          multiline
          numberOfLines={4}
          label={sample("Description", "الوصف")}
          placeholder={sample("Tell buyers what they should know", "أخبر المشترين بما يجب أن يعرفوه")}
        />
      </Section>
      <Section title="Select">
        <CitySelect />
        <CitySelect initial={2} />
        <CitySelect initial={0} disabled />
      </Section>
    </>
  );
}

export default { title: "Inputs", Content } satisfies ShowcasePage;
