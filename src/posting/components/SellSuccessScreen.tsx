import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, PostAdRefererAction } from "src/core";
import { AdUtils } from "src/domain";
import {
  CenteredScreenHeader,
  Footer,
  HeaderBackButton,
  Screen,
  ScrollArea,
  SubmitButton,
} from "src/generic";
import { Dimensions } from "src/theme";
import { EventName } from "src/tracking";
import { ON_SUCCESS_SCREEN } from "../constants";
import { useIsFreeAdUndertakingAvailable } from "../hooks";
import type { SellSuccessParams } from "../types";
import { PreviewAdButton } from "./PreviewAdButton";
import { SellSuccessBanner } from "./resultBanners";

interface SellSuccessScreenProps extends SellSuccessParams {
  title: string;
  submitButtonText: string;
  submitButtonCallback: () => void;
  disableSubmitButton?: boolean;
  children: ReactNode;
}

const previewEvent = { event: EventName.SELL_PREVIEW_AD_CLICK, parameters: ON_SUCCESS_SCREEN };

/** Thanks the seller and offers to promote the ad. */
export function SellSuccessScreen({ ad, referer, title, children, ...submit }: SellSuccessScreenProps) {
  const canGoBack =
    useIsFreeAdUndertakingAvailable(ad) && referer === PostAdRefererAction.FREE_AD_UNDERTAKING;
  return (
    <Screen
      header={
        <CenteredScreenHeader
          level="1"
          title={title}
          accessoryLeft={canGoBack ? HeaderBackButton : undefined}
        />
      }
    >
      <ScrollArea bounces={false}>
        <SellSuccessBanner />
        {children}
      </ScrollArea>
      <Footer>
        <View style={styles.buttons}>
          <PreviewAdButton
            ad={ad}
            referer={referer}
            text={_("View Your Ad")}
            appearance="tertiary"
            trackedEvent={previewEvent}
            style={styles.button}
          />
          {!AdUtils.isVirtuallyFeaturedAd(ad) && (
            <SubmitButton
              text={submit.submitButtonText}
              disabled={submit.disableSubmitButton}
              onPress={submit.submitButtonCallback}
              style={styles.button}
            />
          )}
        </View>
      </Footer>
    </Screen>
  );
}

const styles = StyleSheet.create({
  buttons: { flex: 1, flexDirection: "row", gap: Dimensions.secondarySpacing },
  button: { flexGrow: 1, flexShrink: 1, flexBasis: "50%" },
});
