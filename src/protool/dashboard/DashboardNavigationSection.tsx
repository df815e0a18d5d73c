import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { useIsResourceInErrorState } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource, useSelector } from "src/core";
import { LinearGradient } from "src/generic";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { type ProtoolRoute, ProtoolRoutes, useOpener } from "src/navigation";
import { selectIsCreditBasedUser, selectIsUserProAdmin } from "src/session";
import { Dimensions, type IconName, Icons, type ThemeToken, useAdjustedSize } from "src/theme";
import { CreditsText } from "../credits/components/CreditsText";
import { selectAvailableCredits, selectIsBalanceKnown } from "../credits/selectors";

interface DashboardCardProps {
  title: string;
  description: string | ReactElement;
  icon: IconName;
  /** The colour that the card's face fades into. */
  tint: ThemeToken;
  route: ProtoolRoute;
  testID: string;
}

function DashboardCard({ title, description, icon, tint, route, testID }: DashboardCardProps) {
  const theme = useTheme();
  const frame = {
    minHeight: useAdjustedSize(146, { numberOfLines: 3 }),
    borderColor: theme["border-basic-color-4"],
  };
  return (
    <Touchable {...addTestID(testID)} onPress={useOpener(route)} style={styles.card}>
      <LinearGradient colors={[theme.grey_00, theme[tint]]} style={[styles.face, frame]}>
        <Icon name={icon} width={40} height={40} />
        <Text category="s1">{title}</Text>
        {typeof description === "string" ? <Text category="p2">{description}</Text> : description}
      </LinearGradient>
    </Touchable>
  );
}

function AvailableCredits() {
  const isKnown = useSelector(selectIsBalanceKnown);
  const hasFailed = useIsResourceInErrorState(Resource.CREDIT_INFO);
  const credits = useSelector(selectAvailableCredits);
  useFresh(Resource.CREDIT_INFO);
  if (!isKnown) {
    return (
      <Text category="p2">{hasFailed ? _("We couldn't load your credits.") : _("Loading credits...")}</Text>
    );
  }
  return (
    <View>
      <Text category="p2">{_("Available credits")}</Text>
      <CreditsText credits={credits} />
    </View>
  );
}

/** One card for each section that the user may open. */
export function DashboardNavigationSection() {
  const isAdmin = useSelector(selectIsUserProAdmin);
  const paysWithCredits = useSelector(selectIsCreditBasedUser);
  return (
    <View style={styles.cards}>
      <DashboardCard
        title={isAdmin ? _("Agency Ads") : _("My Ads")}
        description={isAdmin ? _("View details of agency's ads") : _("View details of your ads")}
        icon={isAdmin ? Icons.BUSINESS_PAGE_2 : Icons.DOCUMENT_2}
        tint="red_02"
        route={ProtoolRoutes.ADS}
        testID="myAds"
      />
      <DashboardCard
        title={_("Leads")}
        description={_("Overview of the ad's Leads")}
        icon={Icons.CONVERSATION}
        tint="blue_02"
        route={ProtoolRoutes.LEADS}
        testID="leads"
      />
      {isAdmin && (
        <DashboardCard
          title={_("Agents")}
          description={_("Manage and assign agents")}
          icon={Icons.HANDSHAKE_SUCCESS}
          tint="green_02"
          route={ProtoolRoutes.AGENTS}
          testID="agents"
        />
      )}
      {isAdmin && !paysWithCredits && (
        <DashboardCard
          title={_("Packages")}
          description={_("Manage and edit packages")}
          icon={Icons.BOOST_TO_TOP}
          tint="yellow_02"
          route={ProtoolRoutes.PACKAGES}
          testID="packages"
        />
      )}
      {paysWithCredits && (
        <DashboardCard
          title={_("Credit Info")}
          description={<AvailableCredits />}
          icon={Icons.CREDIT}
          tint="yellow_02"
          route={ProtoolRoutes.CREDITS}
          testID="packages"
        />
      )}
    </View>
  );
}

const { primarySpacing, ternarySpacing, primaryBorderRadius } = Dimensions;
const styles = StyleSheet.create({
  cards: { flexDirection: "row", flexWrap: "wrap", gap: primarySpacing, padding: primarySpacing },
  card: { flexBasis: "40%", flexGrow: 1 },
  face: {
    flexGrow: 1,
    alignItems: "flex-start",
    gap: ternarySpacing,
    padding: primarySpacing,
    borderWidth: 1,
    borderRadius: primaryBorderRadius,
  },
});
