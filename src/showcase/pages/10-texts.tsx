import { Text, type TextCategory, type TextStatus } from "src/kit";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const categories: TextCategory[] = [
  "h1",
  "h2",
  "h3",
  "h4",
  "h5",
  "h6",
  "s1",
  "s2",
  "p1",
  "p2",
  "c1",
  "c2",
  "label",
];
const statuses: TextStatus[] = [
  "basic",
  "primary",
  "success",
  "info",
  "warning",
  "danger",
  "info-primary",
  "primary-basic",
  "info-basic",
];

const phrase = () => sample("Find it nearby", "اعثر عليه بالقرب منك");

const paragraph = () =>
  sample(
    "Well-kept family car, one owner, serviced every year. Viewing in the evening or at the weekend, price slightly negotiable.",
    "سيارة عائلية بحالة ممتازة، مالك واحد، صيانة سنوية منتظمة. المعاينة مساءً أو في عطلة نهاية الأسبوع، والسعر قابل للتفاوض قليلًا.",
  );

function Content() {
  return (
    <>
      <Section title="Categories">
        {categories.map((category) => (
          <Text key={category} category={category}>{`${category} ${phrase()}`}</Text>
        ))}
      </Section>
      <Section title="Paragraph">
        <Text>{paragraph()}</Text>
        <Text category="p2" appearance="hint" numberOfLines={2}>
          {paragraph()}
        </Text>
      </Section>
      <Section title="Cut after a line">
        {(["s1", "p1", "p2", "c1"] as const).map((category) => (
          <Text key={category} category={category} numberOfLines={1}>
            {sample(`Typography ${paragraph()}`, `تجري الآن في ${paragraph()}`)}
          </Text>
        ))}
      </Section>
      <Section title="Appearances">
        <Text appearance="default">default</Text>
        <Text appearance="hint">hint</Text>
        <Text appearance="disabled">disabled</Text>
      </Section>
      <Section title="Statuses">
        {statuses.map((status) => (
          <Text key={status} status={status} category="s1">{`${status}: ${phrase()}`}</Text>
        ))}
      </Section>
    </>
  );
}

export default { title: "Texts", Content } satisfies ShowcasePage;
