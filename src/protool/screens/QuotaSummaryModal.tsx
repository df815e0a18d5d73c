import { StyleSheet, View } from "react-native";
import { _, i18n, useSelector } from "src/core";
import { computeGroupTitle } from "src/domain";
import { CenteredScreenModal, CircularProgressBar, HeaderCloseButton } from "src/generic";
import { Text, useTheme } from "src/kit";
import { selectIsLoadingOrders, selectQuotaData } from "src/packages/orders";
import { Dimensions, useAdjustedSize } from "src/theme";

/** What an empty gauge is divided into. */
const STEPS_WITHOUT_QUOTA = 4;

function QuotaSummary() {
  const isLoading = useSelector(selectIsLoadingOrders);
  const size = useAdjustedSize(44, { numberOfLines: 3 });
  const backgroundColor = useTheme().grey_03;
  return (
    <View aria-busy={isLoading} style={styles.groups}>
      {Object.entries(useSelector(selectQuotaData)).map(([group, { used, total }]) =>
        isLoading ? (
          <View key={group} style={[styles.group, { backgroundColor }]} />
        ) : (
          <View key={group} style={styles.group}>
            <CircularProgressBar
              status="danger"
              size={size}
              completedSteps={used}
              totalSteps={total || STEPS_WITHOUT_QUOTA}
              renderType="percentage"
            />
            <Text category="s2">{computeGroupTitle(i18n, group)}</Text>
            <Text category="p2">{_("Used {used}/{total}", { used, total })}</Text>
          </View>
        ),
      )}
    </View>
  );
}

export default function QuotaSummaryModal() {
  return (
    <CenteredScreenModal backdropColor={useTheme()["color-black-transparent-200"]} style={styles.card}>
      <View style={styles.header}>
        <Text category="h6" role="heading">
          {_("Quota Summary")}
        </Text>
        <HeaderCloseButton />
      </View>
      <QuotaSummary />
    </CenteredScreenModal>
  );
}

const { primarySpacing, sectionSpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  card: {
    alignItems: "stretch",
    gap: primarySpacing,
    padding: primarySpacing,
    paddingBottom: sectionSpacing,
  },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  groups: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: sectionSpacing },
  group: { width: "40%", minHeight: 85, alignItems: "center", gap: elementSpacing },
});
