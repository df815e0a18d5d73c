import { memo } from "react";
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

export interface SectionHeaderProps {
  title: string;
  style?: StyleProp<TextStyle>;
}

/** The strip above a section of a list. */
export const SectionHeader = memo(function SectionHeader({ title, style }: SectionHeaderProps) {
  const theme = useTheme();
  return (
    <Text
      category="s1"
      role="heading"
      style={[styles.strip, { backgroundColor: theme["background-basic-color-3"] }, style]}
    >
      {title}
    </Text>
  );
});

const styles = StyleSheet.create({
  strip: { paddingHorizontal: Dimensions.primarySpacing, paddingVertical: Dimensions.ternarySpacing },
});
