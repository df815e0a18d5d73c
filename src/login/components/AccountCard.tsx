import type { ReactElement } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { ListItem, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

export interface AccountCardProps {
  title: string;
  description?: string;
  avatar: ReactElement;
  accessoryRight?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** Says whose account the screen is about. */
export function AccountCard({ title, description, avatar, accessoryRight, style }: AccountCardProps) {
  const theme = useTheme();
  return (
    <ListItem
      title={title}
      description={description}
      accessoryLeft={avatar}
      accessoryRight={accessoryRight}
      style={[styles.card, { borderColor: theme["border-basic-color-3"] }, style]}
    />
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: Dimensions.primaryBorderRadius },
});
