import { useState } from "react";
import { CheckBox, Chip, Radio, RadioGroup, Toggle } from "src/kit";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const sorts = () => [
  sample("Newest first", "الأحدث أولًا"),
  sample("Lowest price", "السعر الأدنى"),
  sample("Highest price", "السعر الأعلى"),
];

function SortChips({ status, size }: { status: "basic" | "primary" | "info"; size: "small" | "medium" }) {
  const [chosen, setChosen] = useState(0);
  return (
    <Section title={`Chips: ${status}, ${size}`} inline>
      {sorts().map((title, index) => (
        <Chip
          key={title}
          status={status}
          size={size}
          selected={index === chosen}
          onPress={() => setChosen(index)}
        >
          {title}
        </Chip>
      ))}
      <Chip status={status} size={size} disabled>
        {sample("Nearest", "الأقرب")}
      </Chip>
    </Section>
  );
}

function Content() {
  const [isChecked, setChecked] = useState(true);
  const [isOn, setOn] = useState(true);
  const [sort, setSort] = useState(0);
  return (
    <>
      <Section title="Check boxes">
        <CheckBox size="large" checked={isChecked} onChange={setChecked}>
          {sample("Only ads with pictures", "الإعلانات المصورة فقط")}
        </CheckBox>
        <CheckBox size="large">{sample("Verified sellers", "بائعون موثّقون")}</CheckBox>
        <CheckBox size="large" indeterminate>
          {sample("Some of them", "بعضها")}
        </CheckBox>
        <CheckBox size="large" status="danger">
          {sample("I accept the terms", "أوافق على الشروط")}
        </CheckBox>
        <CheckBox size="large" checked disabled>
          {sample("Always on", "مفعّل دائمًا")}
        </CheckBox>
        <CheckBox checked status="primary">
          {sample("Medium size", "حجم متوسط")}
        </CheckBox>
      </Section>
      <Section title="Radios">
        <RadioGroup selectedIndex={sort} onChange={setSort}>
          {sorts().map((title) => (
            <Radio key={title}>{title}</Radio>
          ))}
          <Radio disabled>{sample("Nearest", "الأقرب")}</Radio>
        </RadioGroup>
      </Section>
      <Section title="Toggles">
        <Toggle checked={isOn} onChange={setOn}>
          {sample("Notify me of new offers", "أبلغني بالعروض الجديدة")}
        </Toggle>
        <Toggle disabled>{sample("Unavailable", "غير متاح")}</Toggle>
        <Toggle checked disabled>
          {sample("Always on", "مفعّل دائمًا")}
        </Toggle>
      </Section>
      <SortChips status="basic" size="small" />
      <SortChips status="primary" size="medium" />
      <SortChips status="info" size="small" />
    </>
  );
}

export default { title: "Choices", Content } satisfies ShowcasePage;
