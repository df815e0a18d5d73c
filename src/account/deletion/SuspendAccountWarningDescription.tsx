import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

const BULLET = "●";

export const getDeletionWarnings = () => [
  _("All your ads will be set to inactive and will not be showing to the users."),
  _("You can reactivate your account at any time within 90 days."),
];

export function SuspendAccountWarningDescription() {
  const colour = { color: useTheme().grey_07 };
  return getDeletionWarnings().map((warning) => (
    <View key={warning} style={styles.line}>
      <Text aria-hidden style={colour}>
        {BULLET}
      </Text>
      <Text style={[styles.text, colour]}>{warning}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: Dimensions.ternarySpacing,
    marginTop: Dimensions.primarySpacing,
  },
  text: { flex: 1 },
});
