import { StyleSheet, View } from "react-native";
import { ResourceFetchReason, useIsResourceInErrorState, useLoadResource } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, addTestID, formatNumber, formatTimestamp, Resource, useSelector } from "src/core";
import { Button, Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { selectAvailableCredits, selectCreditInfo, selectIsBalanceKnown } from "../selectors";
import { CreditsText } from "./CreditsText";

/** Stands in for a balance that has not arrived, which is not the same as none. */
export function UnknownBalance() {
  const retry = useLoadResource(Resource.CREDIT_INFO, ResourceFetchReason.USER_REFRESH);
  return useIsResourceInErrorState(Resource.CREDIT_INFO) ? (
    <View style={styles.row}>
      <Text category="p2" style={styles.grown}>
        {_("We couldn't load your credits.")}
      </Text>
      <Button {...addTestID("retryCredits")} size="medium" appearance="outline" onPress={retry}>
        {_("Retry")}
      </Button>
    </View>
  ) : (
    <Text aria-busy>{_("Loading credits...")}</Text>
  );
}

export const MoneyDrawing = () => (
  <View aria-hidden style={styles.money}>
    <Icon name={Icons.MONEY} width={103} height={103} />
  </View>
);

export function AvailableCreditsBanner() {
  const isKnown = useSelector(selectIsBalanceKnown);
  const credits = useSelector(selectAvailableCredits);
  useFresh(Resource.CREDIT_INFO);
  return (
    <View
      {...addTestID("availableCreditsBanner")}
      style={[styles.banner, { backgroundColor: useTheme().yellow_02 }]}
    >
      {isKnown && <MoneyDrawing />}
      <Text>{_("Available Credits")}</Text>
      {isKnown ? <CreditsText credits={credits} textCategory="h5" /> : <UnknownBalance />}
    </View>
  );
}

export const UsageRow = ({ used, total }: { used: number; total: number }) => (
  <View style={styles.row}>
    <Text style={styles.grown}>{_("Usage")}</Text>
    <Text>
      <Text {...addTestID("usedCredits")} category="s1">
        {formatNumber(used)}
      </Text>
      {" / "}
      <Text {...addTestID("totalCredits")}>{formatNumber(total)}</Text>
    </Text>
  </View>
);

export function ExpiryRow() {
  const { expiresAt } = useSelector(selectCreditInfo);
  const fill = useTheme()["text-basic-color"];
  return (
    expiresAt !== null && (
      <View style={[styles.row, styles.expiry]}>
        <Icon name={Icons.TIME_OUTLINE} width={iconSecondary} height={iconSecondary} fill={fill} />
        <Text {...addTestID("expiryDate")} category="p2">
          {_("Expire on {expiryDate}", { expiryDate: formatTimestamp(expiresAt, "dd MMM yyyy") })}
        </Text>
      </View>
    )
  );
}

const { primarySpacing, ternarySpacing, elementSpacing, primaryBorderRadius, iconSecondary } = Dimensions;
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  grown: { flex: 1 },
  money: { position: "absolute", top: -20, end: -16, opacity: 0.5, pointerEvents: "none" },
  banner: {
    gap: elementSpacing,
    padding: primarySpacing,
    borderRadius: primaryBorderRadius,
    overflow: "hidden",
  },
  expiry: { marginTop: ternarySpacing },
});
