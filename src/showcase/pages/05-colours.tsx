import { StyleSheet, View } from "react-native";
import { Text, type Theme, useTheme } from "src/kit";
import { Section } from "../components/Section";
import type { ShowcasePage } from "../types";

const hues = ["grey", "red", "yellow", "green", "blue"] as const;
const steps = ["01", "02", "03", "04", "05", "06", "07"] as const;

const groups: Readonly<Record<string, readonly (keyof Theme)[]>> = {
  Statuses: [
    "color-primary-default",
    "color-success-default",
    "color-info-default",
    "color-warning-default",
    "color-danger-default",
    "color-basic-default",
  ],
  Tags: [
    "color-default-tag-background",
    "color-active-tag-background",
    "color-featured-tag-background",
    "color-rejected-tag-background",
    "color-bump-up-tag-background",
  ],
};

function Swatch({ token }: { token: keyof Theme }) {
  return (
    <View style={styles.row}>
      <View style={[styles.swatch, { backgroundColor: useTheme()[token] }]} />
      <Text category="c1">{token}</Text>
    </View>
  );
}

function Content() {
  const theme = useTheme();
  return (
    <>
      <Section title="Palette">
        {hues.map((hue) => (
          <View key={hue} style={styles.ramp}>
            {steps.map((step) => (
              <View key={step} style={[styles.step, { backgroundColor: theme[`${hue}_${step}`] }]} />
            ))}
          </View>
        ))}
      </Section>
      {Object.entries(groups).map(([title, tokens]) => (
        <Section key={title} title={title}>
          {tokens.map((token) => (
            <Swatch key={token} token={token} />
          ))}
        </Section>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  ramp: { flexDirection: "row", borderRadius: 8, overflow: "hidden" },
  step: { flex: 1, height: 44 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  swatch: { width: 32, height: 32, borderRadius: 8 },
});

export default { title: "Colours", Content } satisfies ShowcasePage;
