import { StyleSheet } from "react-native";
import { _ } from "src/core";
import type { Ad } from "src/domain";
import { Footer, SubmitButton } from "src/generic";
import { PreviewAdButton } from "src/posting";
import { Dimensions } from "src/theme";
import { createScreenTrackingEvent, EventName, PageSection, PageType } from "src/tracking";
import { useIsCreatingOrder } from "../../cart";

const PREVIEW_EVENT = createScreenTrackingEvent(
  PageType.SELL_FASTER,
  EventName.SELL_PREVIEW_AD_CLICK,
  PageSection.FOOTER,
);

interface SellFasterFooterProps {
  submitButtonText: string;
  onSubmit: () => void;
  selectedChoiceID: string | undefined;
  shouldHideSubmitButton?: boolean;
}

export const SellFasterFooter = ({
  submitButtonText,
  onSubmit,
  selectedChoiceID,
  shouldHideSubmitButton,
}: SellFasterFooterProps) =>
  shouldHideSubmitButton ? null : (
    <Footer>
      <SubmitButton
        text={submitButtonText}
        onPress={onSubmit}
        disabled={!selectedChoiceID}
        style={styles.button}
      />
    </Footer>
  );

interface AdLimitsFooterProps {
  ad: Ad;
  submitText: string;
  onSubmit: () => void;
}

/** Look at the ad, or confirm the choice. */
export const AdLimitsFooter = ({ ad, submitText, onSubmit }: AdLimitsFooterProps) => (
  <Footer>
    <PreviewAdButton
      ad={ad}
      text={_("View Your Ad")}
      appearance="tertiary"
      trackedEvent={PREVIEW_EVENT}
      style={styles.first}
    />
    <SubmitButton
      text={submitText}
      onPress={onSubmit}
      disabled={useIsCreatingOrder()}
      style={styles.button}
    />
  </Footer>
);

const styles = StyleSheet.create({
  button: { flex: 1 },
  first: { flex: 1, marginEnd: Dimensions.ternarySpacing },
});
