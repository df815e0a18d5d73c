import { StyleSheet } from "react-native";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource, useSelector } from "src/core";
import { ExpandableBar, LinearGradient } from "src/generic";
import { Icon, Layout, Text, useTheme } from "src/kit";
import { selectIsUserProAdmin } from "src/session";
import { Dimensions, Icons, useAdjustedSize } from "src/theme";
import { selectAvailableCredits, selectIsBalanceKnown } from "../selectors";
import { UnknownBalance } from "./balance";
import { CreditsText } from "./CreditsText";
import { ExpendedCreditSummary } from "./ExpendedCreditSummary";

function ShrinkCreditSummary() {
  const theme = useTheme();
  return (
    <LinearGradient
      {...addTestID("shrinkCreditSummary")}
      direction="forward"
      colors={[theme.grey_00, theme.yellow_02]}
      locations={[0.05, 1]}
      style={styles.line}
    >
      <Icon
        {...addTestID("expandCreditSummary")}
        name={Icons.CHEVRON_UP}
        width={iconPrimary}
        height={iconPrimary}
        fill={theme.grey_04}
      />
      <Text style={styles.title}>{_("Available Credits")}</Text>
      <CreditsText credits={useSelector(selectAvailableCredits)} />
    </LinearGradient>
  );
}

export default function CreditSummaryBar() {
  const height = useAdjustedSize(52);
  const sheetHeight = useAdjustedSize(230, { numberOfLines: 4 });
  const legendHeight = useAdjustedSize(56, { numberOfLines: 2 });
  const isAdmin = useSelector(selectIsUserProAdmin);
  useFresh(Resource.CREDIT_INFO);
  return useSelector(selectIsBalanceKnown) ? (
    <ExpandableBar
      shrinkComponent={<ShrinkCreditSummary />}
      expendedComponent={<ExpendedCreditSummary variant="modal" />}
      initialHeight={height}
      expendedHeight={sheetHeight + (isAdmin ? legendHeight : 0)}
    />
  ) : (
    <Layout style={[styles.waiting, { height }]}>
      <UnknownBalance />
    </Layout>
  );
}

const { primarySpacing, iconPrimary } = Dimensions;
const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    paddingHorizontal: primarySpacing,
  },
  title: { flex: 1 },
  waiting: { justifyContent: "center", paddingHorizontal: primarySpacing },
});
