import type { ReactElement } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { ListItem, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

interface AccountCardProps {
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
      accessoryLeft={<View style={styles.avatar}>{avatar}</View>}
      accessoryRight={accessoryRight}
      style={[styles.card, { borderColor: theme["color-basic-input-border"] }, style]}
    />
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: Dimensions.primaryBorderRadius },
  avatar: { marginEnd: Dimensions.secondarySpacing },
});
