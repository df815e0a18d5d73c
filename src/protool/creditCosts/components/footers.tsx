import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, PostAdRefererAction } from "src/core";
import type { Ad, AdProductCreditCost } from "src/domain";
import { Button } from "src/kit";
import { PreviewAdButton } from "src/posting";
import { Dimensions } from "src/theme";
import { EventName, PageSection, PageType } from "src/tracking";
import { consumeCredits } from "../actions";

interface FooterProps {
  ad: Ad;
  productCreditCosts: readonly AdProductCreditCost[];
  disabled: boolean;
}

const previewEvent = {
  event: EventName.SELL_PREVIEW_AD_CLICK,
  parameters: { page_type: PageType.SELL_FASTER, page_section: PageSection.FOOTER },
};

function ConsumeButton({ ad, productCreditCosts, disabled, text }: FooterProps & { text: string }) {
  const dispatch = useDispatch();
  return (
    <Button
      {...addTestID("consumeCredits")}
      size="large"
      disabled={disabled}
      onPress={() => dispatch(consumeCredits(ad, productCreditCosts))}
      style={styles.button}
    >
      {text}
    </Button>
  );
}

export const PostWithCreditsFooter = (props: FooterProps) => (
  <View style={styles.footer}>
    <PreviewAdButton
      ad={props.ad}
      text={_("View Your Ad")}
      appearance="tertiary"
      size="large"
      referer={PostAdRefererAction.CREATE}
      trackedEvent={previewEvent}
      style={styles.button}
    />
    <ConsumeButton {...props} text={_("Post Ad")} />
  </View>
);

export const PromoteWithCreditsFooter = (props: FooterProps) => (
  <View style={styles.footer}>
    <ConsumeButton {...props} text={_("Promote")} />
  </View>
);

const { primarySpacing, ternarySpacing } = Dimensions;

const styles = StyleSheet.create({
  footer: { flexDirection: "row", gap: ternarySpacing, padding: primarySpacing, paddingTop: ternarySpacing },
  button: { flex: 1 },
});
