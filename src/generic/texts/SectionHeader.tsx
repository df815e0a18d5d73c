import { memo } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Text, useTheme } from "src/kit";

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
      style={[{ backgroundColor: theme["background-basic-color-3"] }, style]}
    >
      {title}
    </Text>
  );
});
