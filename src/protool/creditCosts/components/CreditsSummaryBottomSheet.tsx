import { StyleSheet, View } from "react-native";
import { _, addTestID, i18n } from "src/core";
import { type AdProductCreditCost, CreditsUtils } from "src/domain";
import { AnimatedBottomSheet } from "src/generic";
import { Divider, Text } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { CreditsText } from "../../credits/components/CreditsText";
import { totalCreditsOf } from "../choice";

const HANDLE_HEIGHT = 21;

/** Rests at the bottom of its container with the total in sight, and rises to show what that is made of. */
export function CreditsSummaryBottomSheet({
  productCreditCosts,
}: {
  productCreditCosts: readonly AdProductCreditCost[];
}) {
  const height = useAdjustedSize(36);
  return (
    <AnimatedBottomSheet
      initialPosition={HANDLE_HEIGHT + height}
      height={productCreditCosts.length * height}
      resetOnBackdropPress
    >
      <View {...addTestID("totalCredits")} style={[styles.row, { height }]}>
        <Text category="p2" style={styles.label}>
          {_("Total credits")}
        </Text>
        <CreditsText credits={totalCreditsOf(productCreditCosts)} />
      </View>
      {productCreditCosts.length > 0 && <Divider appearance="tiny" />}
      {productCreditCosts.map((cost) => (
        <View key={cost.externalID} style={[styles.row, { height }]}>
          <Text category="s2" numberOfLines={1} style={styles.label}>
            {CreditsUtils.cartSummaryLabel(cost, i18n)}
          </Text>
          <CreditsText credits={cost.credits} textCategory="s2" />
        </View>
      ))}
    </AnimatedBottomSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  label: { flex: 1 },
});
