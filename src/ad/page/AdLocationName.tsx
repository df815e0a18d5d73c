import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { useLocationNameFromAd } from "src/locations";
import { Dimensions, Icons } from "src/theme";
import type { AdProps } from "./adProps";

export function Pin() {
  const size = Dimensions.iconSecondary;
  return <Icon name={Icons.LOCATION_PIN} width={size} height={size} fill={useTheme()["text-basic-color"]} />;
}

/** Takes the free width of a row. */
export const AdLocationName = ({ ad }: AdProps) => (
  <View style={styles.row}>
    <Pin />
    <Text category="p2" style={styles.name} {...addTestID("adLocation")}>
      {useLocationNameFromAd(ad)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
  name: { flexShrink: 1 },
});
