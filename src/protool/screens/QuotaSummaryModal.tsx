import { StyleSheet, View } from "react-native";
import { useRepeatFetch } from "src/api";
import { _, Resource, useSelector } from "src/core";
import { CenteredScreenModal, HeaderCloseButton } from "src/generic";
import { Text, useTheme } from "src/kit";
import { selectQuotaData } from "src/packages/orders";
import { Dimensions } from "src/theme";
import { QuotaSummary } from "../components/QuotaSummary";

export default function QuotaSummaryModal() {
  return (
    <CenteredScreenModal backdropColor={useTheme()["color-black-transparent-500"]} style={styles.card}>
      <View>
        <HeaderCloseButton style={styles.close} />
        <Text category="h5" role="heading" style={styles.title}>
          {_("Quota Summary")}
        </Text>
      </View>
      <QuotaSummary
        quota={useSelector(selectQuotaData)}
        source={useSelector((state) => state.orders)}
        onRetry={useRepeatFetch(Resource.ORDERS)}
      />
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
  close: { alignSelf: "flex-end" },
  title: { textAlign: "center" },
});
