import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Tag } from "src/generic";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { describeStatus, type ViewedStatus } from "./statusTable";

const useStatusDisplayValue = (viewed: ViewedStatus) => describeStatus(viewed).label;
const useStatusDescription = (viewed: ViewedStatus) => describeStatus(viewed).description;

export function useDeliveryStatusToColor(viewed: ViewedStatus) {
  const theme = useTheme();
  const { text, border, tag } = describeStatus(viewed).colors;
  return { statusTextColor: theme[text], borderColor: theme[border], statusTagColor: theme[tag] };
}

export function StatusDetailsInfo(viewed: ViewedStatus) {
  const label = useStatusDisplayValue(viewed);
  const description = useStatusDescription(viewed);
  const { statusTextColor, statusTagColor } = useDeliveryStatusToColor(viewed);
  return (
    <View style={styles.status}>
      <Tag value={label} textColor={statusTextColor} backgroundColor={statusTagColor} />
      {description ? (
        <Text category="c1" {...addTestID("sellingDeliveryOrdersStatusDescription")}>
          {description}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  status: { gap: Dimensions.ternarySpacing },
});
