import { StyleSheet, View } from "react-native";
import { _, useSelector } from "src/core";
import { CenteredScreenModal, HeaderCloseButton } from "src/generic";
import { Text, useTheme } from "src/kit";
import { selectIsLoadingOrders, selectQuotaData } from "src/packages/orders";
import { Dimensions } from "src/theme";
import { QuotaGauges } from "../components/QuotaGauges";

export default function QuotaSummaryModal() {
  return (
    <CenteredScreenModal backdropColor={useTheme()["color-black-transparent-200"]} style={styles.card}>
      <View style={styles.header}>
        <Text category="h6" role="heading">
          {_("Quota Summary")}
        </Text>
        <HeaderCloseButton />
      </View>
      <QuotaGauges quota={useSelector(selectQuotaData)} isLoading={useSelector(selectIsLoadingOrders)} />
    </CenteredScreenModal>
  );
}

const { primarySpacing, sectionSpacing } = Dimensions;
const styles = StyleSheet.create({
  card: {
    alignItems: "stretch",
    gap: primarySpacing,
    padding: primarySpacing,
    paddingBottom: sectionSpacing,
  },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
