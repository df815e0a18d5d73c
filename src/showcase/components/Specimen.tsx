import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "src/kit";

/** A small picture above its name. */
export function Specimen({ name, width, children }: { name: string; width: number; children: ReactNode }) {
  return (
    <View style={[styles.cell, { width }]}>
      {children}
      <Text category="c1" appearance="hint" style={styles.name} numberOfLines={2}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { alignItems: "center", gap: 4 },
  name: { textAlign: "center" },
});
