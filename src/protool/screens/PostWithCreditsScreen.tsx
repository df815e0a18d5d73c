import { StyleSheet, View } from "react-native";
import { anyLoad, useIsResourceInFetchState } from "src/api";
import { _, CreditsConsumptionAction, Resource, useSelector } from "src/core";
import { BackHeader, ErrorCaption, Screen, ScrollArea } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { totalCreditsOf, useToggleProduct } from "../creditCosts/choice";
import { Catalogue } from "../creditCosts/components/Catalogue";
import { CatalogueStatus } from "../creditCosts/components/CatalogueStatus";
import { CreditsSummaryBottomSheet } from "../creditCosts/components/CreditsSummaryBottomSheet";
import { PostWithCreditsFooter, PromoteWithCreditsFooter } from "../creditCosts/components/footers";
import { AvailableCreditsBanner } from "../credits/components/balance";
import { selectAvailableCredits, selectIsBalanceKnown } from "../credits/selectors";

/** Spends credits on one ad: to post it beyond the limit, or to promote it. */
export default function CreditsConsumptionScreen() {
  const { ad, action } = useRouteParams(MainRoutes.CREDITS_CONSUMPTION);
  const isPosting = action !== CreditsConsumptionAction.PROMOTE;
  const [choice, toggle] = useToggleProduct();
  const selected = [choice.limit, choice.promote].filter((cost) => cost !== undefined);
  const isLoading = useIsResourceInFetchState(Resource.AD_PRODUCT_CREDIT_COSTS, anyLoad);
  const credits = useSelector((state) =>
    selectIsBalanceKnown(state) ? selectAvailableCredits(state) : null,
  );
  const isTooDear = credits !== null && totalCreditsOf(selected) > credits;
  const Footer = isPosting ? PostWithCreditsFooter : PromoteWithCreditsFooter;
  const isChosen = (isPosting ? choice.limit : choice.promote) !== undefined;
  return (
    <Screen header={<BackHeader title={isPosting ? _("Post your Ad") : _("Promote your Ad")} />}>
      <View style={styles.fill}>
        <ScrollArea contentContainerStyle={styles.content}>
          <AvailableCreditsBanner />
          <CatalogueStatus adExternalID={ad.externalID} />
          <Catalogue isPosting={isPosting} choice={choice} onSelect={toggle} />
        </ScrollArea>
        <CreditsSummaryBottomSheet productCreditCosts={selected} />
      </View>
      <View style={styles.error}>
        <ErrorCaption text={isTooDear ? _("You don't have enough credits for this.") : null} />
      </View>
      <Footer
        ad={ad}
        productCreditCosts={selected}
        disabled={isLoading || !isChosen || credits === null || isTooDear}
      />
    </Screen>
  );
}

const { primarySpacing, sectionSpacing } = Dimensions;
const styles = StyleSheet.create({
  fill: { flex: 1 },
  error: { paddingHorizontal: primarySpacing },
  content: { gap: sectionSpacing, padding: primarySpacing, paddingBottom: 4 * sectionSpacing },
});
