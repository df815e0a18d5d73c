import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { BackHeader } from "src/generic";
import { Text, Touchable, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

interface BuyWithDeliveryHeaderProps {
  title: string;
  /** True on the second of the two steps. */
  active: boolean;
  onCancel: () => void;
}

export function BuyWithDeliveryHeader({ title, active, onCancel }: BuyWithDeliveryHeaderProps) {
  const theme = useTheme();
  const reached = theme["color-info-default"];
  const cancel = (
    <Touchable {...addTestID("cancelDelivery")} style={styles.cancel} onPress={() => onCancel()}>
      <Text category="s2">{_("Cancel")}</Text>
    </Touchable>
  );
  return (
    <View style={styles.header}>
      <BackHeader title={title} accessoryRight={cancel} />
      <View style={styles.steps}>
        <View style={[styles.step, { backgroundColor: reached }]} />
        <View style={[styles.step, { backgroundColor: active ? reached : theme["border-basic-color-3"] }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { maxHeight: "30%" },
  cancel: { minHeight: 44, justifyContent: "center", paddingHorizontal: Dimensions.ternarySpacing },
  steps: {
    flexDirection: "row",
    gap: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  step: { flex: 1, height: 4, borderRadius: 2 },
});
