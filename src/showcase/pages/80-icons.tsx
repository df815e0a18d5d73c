import { StyleSheet, View } from "react-native";
import { Icon, Text } from "src/kit";
import { type IconName, Icons, iconsPack } from "src/theme";
import { Section } from "../components/Section";
import type { ShowcasePage } from "../types";

const isDrawn = (name: IconName) => name in iconsPack.light;
const names = Object.values(Icons);
const missing = names.filter((name) => !isDrawn(name));

function Content() {
  return (
    <>
      <Section title={`${names.length - missing.length} drawings`} inline>
        {names.filter(isDrawn).map((name) => (
          <View key={name} style={styles.cell}>
            <Icon name={name} width={32} height={32} />
            <Text category="c1" appearance="hint" style={styles.name} numberOfLines={2}>
              {name}
            </Text>
          </View>
        ))}
      </Section>
      <Section title={`${missing.length} names without a drawing`}>
        <Text category="c1" appearance="hint">
          {missing.join(", ")}
        </Text>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  cell: { width: 80, alignItems: "center", gap: 4 },
  name: { textAlign: "center" },
});

export default { title: "Icons", Content } satisfies ShowcasePage;
