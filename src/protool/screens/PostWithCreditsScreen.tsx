import { useReducer } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { anyLoad, useIsResourceInFetchState } from "src/api";
import { _, addTestID, CreditsConsumptionAction, PostAdRefererAction, Resource, useSelector } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { Button } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { PreviewAdButton } from "src/posting";
import { Dimensions } from "src/theme";
import { EventName, PageSection, PageType } from "src/tracking";
import { consumeCredits } from "../creditCosts/actions";
import { toggleProduct, totalCreditsOf } from "../creditCosts/choice";
import { Catalogue } from "../creditCosts/components/Catalogue";
import { CatalogueStatus } from "../creditCosts/components/CatalogueStatus";
import { CreditsSummaryBottomSheet } from "../creditCosts/components/CreditsSummaryBottomSheet";
import { AvailableCreditsBanner } from "../credits/components/balance";
import { selectAvailableCredits, selectIsBalanceKnown } from "../credits/selectors";

const previewEvent = {
  event: EventName.SELL_PREVIEW_AD_CLICK,
  parameters: { page_type: PageType.SELL_FASTER, page_section: PageSection.FOOTER },
};

/** Spends credits on one ad: to post it beyond the limit, or to promote it. */
export default function PostWithCreditsScreen() {
  const dispatch = useDispatch();
  const { ad, action } = useRouteParams(MainRoutes.CREDITS_CONSUMPTION);
  const isPosting = action !== CreditsConsumptionAction.PROMOTE;
  const [choice, toggle] = useReducer(toggleProduct, {});
  const selected = [choice.limit, choice.promote].filter((cost) => cost !== undefined);
  const isLoading = useIsResourceInFetchState(Resource.AD_PRODUCT_CREDIT_COSTS, anyLoad);
  const isAffordable = useSelector(
    (state) => selectIsBalanceKnown(state) && totalCreditsOf(selected) <= selectAvailableCredits(state),
  );
  const isChosen = (isPosting ? choice.limit : choice.promote) !== undefined;
  return (
    <Screen header={<BackHeader title={isPosting ? _("Post your Ad") : _("Promote your Ad")} />}>
      <View style={styles.fill}>
        <ScrollView contentContainerStyle={styles.content}>
          <AvailableCreditsBanner />
          <CatalogueStatus adExternalID={ad.externalID} />
          <Catalogue isPosting={isPosting} choice={choice} onSelect={toggle} />
        </ScrollView>
        <CreditsSummaryBottomSheet productCreditCosts={selected} />
      </View>
      <View style={styles.footer}>
        {isPosting && (
          <PreviewAdButton
            ad={ad}
            text={_("View Your Ad")}
            appearance="tertiary"
            size="large"
            referer={PostAdRefererAction.CREATE}
            trackedEvent={previewEvent}
            style={styles.fill}
          />
        )}
        <Button
          {...addTestID("consumeCredits")}
          size="large"
          disabled={isLoading || !isChosen || !isAffordable}
          onPress={() => dispatch(consumeCredits(ad, selected))}
          style={styles.fill}
        >
          {isPosting ? _("Post Ad") : _("Promote")}
        </Button>
      </View>
    </Screen>
  );
}

const { primarySpacing, ternarySpacing, sectionSpacing } = Dimensions;
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: sectionSpacing, padding: primarySpacing, paddingBottom: 4 * sectionSpacing },
  footer: { flexDirection: "row", gap: ternarySpacing, padding: primarySpacing, paddingTop: ternarySpacing },
});
