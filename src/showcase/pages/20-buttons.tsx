import { Button, type ButtonAppearance, type ButtonStatus, Icon, type IconProps } from "src/kit";
import { Icons } from "src/theme";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const appearances: ButtonAppearance[] = ["filled", "outline", "soft", "ghost", "tertiary"];
const statuses: ButtonStatus[] = ["primary", "basic", "success", "info", "danger"];

type AccessoryIcon = Omit<IconProps, "name">;
const Phone = (props: AccessoryIcon) => <Icon {...props} name={Icons.PHONE_OUTLINE} />;
const Heart = (props: AccessoryIcon) => <Icon {...props} name={Icons.HEART_OUTLINE} />;

function Content() {
  return (
    <>
      <Section title="Large">
        <Button size="large">{sample("Post your ad", "أضف إعلانك")}</Button>
        <Button size="large" appearance="outline">
          {sample("Save as draft", "احفظ كمسودة")}
        </Button>
        <Button size="large" appearance="soft" accessoryLeft={Phone}>
          {sample("Call the seller", "اتصل بالبائع")}
        </Button>
        <Button size="large" disabled>
          {sample("Confirm", "تأكيد")}
        </Button>
      </Section>
      {appearances.map((appearance) => (
        <Section key={appearance} title={appearance} inline>
          {statuses.map((status) => (
            <Button key={status} appearance={appearance} status={status}>
              {status}
            </Button>
          ))}
          <Button appearance={appearance} disabled>
            {sample("Sold", "تم البيع")}
          </Button>
          <Button appearance={appearance} accessoryLeft={Phone}>
            {sample("Call", "اتصال")}
          </Button>
          <Button appearance={appearance} accessoryLeft={Heart} accessibilityLabel={sample("Save", "حفظ")} />
        </Section>
      ))}
    </>
  );
}

export default { title: "Buttons", Content } satisfies ShowcasePage;
