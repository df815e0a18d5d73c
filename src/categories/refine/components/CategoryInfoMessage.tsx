import { StyleSheet, View } from "react-native";
import type { CategoryMessage } from "src/api/settings";
import { InfoMessageVariant } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

const STATUSES = {
  [InfoMessageVariant.DANGER]: "danger",
  [InfoMessageVariant.WARNING]: "warning",
  [InfoMessageVariant.INFO]: "info",
} as const;

export function CategoryInfoMessage({ categoryConfig }: { categoryConfig: CategoryMessage }) {
  const theme = useTheme();
  const status = STATUSES[categoryConfig.variant];
  return (
    <View role="note" style={[styles.strip, { backgroundColor: theme[`color-${status}-transparent-200`] }]}>
      <Icon
        name={Icons.ALERT_CIRCLE_OUTLINE}
        width={Dimensions.actionIcon}
        height={Dimensions.actionIcon}
        fill={theme[`color-${status}-default`]}
      />
      <Text category="p2" style={styles.message}>
        {categoryConfig.message}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    gap: Dimensions.secondarySpacing,
    margin: Dimensions.primarySpacing,
    padding: Dimensions.secondarySpacing,
    borderRadius: Dimensions.borderRadius,
  },
  message: { flex: 1 },
});
