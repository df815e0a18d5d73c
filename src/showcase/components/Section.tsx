import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "src/kit";

interface SectionProps {
  title: string;
  /** Sets the samples side by side. */
  inline?: boolean;
  children: ReactNode;
}

/** A named group of samples. */
export function Section({ title, inline, children }: SectionProps) {
  return (
    <View style={styles.section}>
      <Text category="c2" appearance="hint" role="heading" aria-level={2}>
        {title}
      </Text>
      <View style={inline ? styles.inline : styles.stacked}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  inline: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 },
  stacked: { gap: 16 },
});
