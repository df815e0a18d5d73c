import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type RootState, useSelector } from "src/core";
import { useBuyWithDeliveryCTA } from "src/delivery/buyButton";
import { useAdHasActiveDeliveryOrder } from "src/delivery/buying";
import { type Ad, AdState, AdUtils, CTAKey } from "src/domain";
import { Layout, useTheme } from "src/kit";
import { selectUserExternalID } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { IN_AD_FOOTER } from "../constants";
import {
  chooseBarButtons,
  isDeliveryOnly,
  useAvailableContactAction,
  useButtonsConfig,
} from "./availability";
import { ContactButton, CTAButton } from "./CTAButton";

const selectShouldShowBottomBar = (state: RootState, ad: Ad | null): boolean =>
  ad?.state === AdState.ACTIVE && !AdUtils.canEditAd(ad, selectUserExternalID(state));

function useButtons(ad: Ad) {
  const ways = useAvailableContactAction(ad);
  return {
    buttons: chooseBarButtons(useButtonsConfig(ad), ways, useAdHasActiveDeliveryOrder(ad.externalID)),
    delivery: useBuyWithDeliveryCTA(ad, IN_AD_FOOTER, isDeliveryOnly(ways)),
  };
}

function BottomBar({ ad }: { ad: Ad }) {
  const borderTopColor = useTheme()["border-basic-color-4"];
  const { bottom } = useSafeAreaInsets();
  const { buttons, delivery } = useButtons(ad);
  return (
    <View style={[styles.bar, bottom > 0 && styles.aboveInset, { borderTopColor }]}>
      {buttons.map(({ key, appearance }) =>
        key === CTAKey.BUY_WITH_DELIVERY ? (
          <CTAButton
            key={key}
            {...delivery}
            testID="deliveryButton"
            icon={Icons.REQUEST_DELIVERY}
            appearance={appearance}
          />
        ) : (
          <ContactButton key={key} way={key} ad={ad} pageParams={IN_AD_FOOTER} appearance={appearance} />
        ),
      )}
    </View>
  );
}

/** The ways to reach the seller of an active ad, on a screen that keeps the bottom edge clear itself. */
export function AdBottomBar({ ad }: { ad: Ad | null }) {
  const isShown = useSelector((state) => selectShouldShowBottomBar(state, ad));
  return ad && isShown ? (
    <Layout>
      <BottomBar ad={ad} />
    </Layout>
  ) : null;
}

/** The same under the full-screen photos. */
export function GalleryBottomBar({ ad }: { ad: Ad }) {
  const { bottom } = useSafeAreaInsets();
  return useSelector((state) => selectShouldShowBottomBar(state, ad)) ? (
    <Layout level="3" style={{ paddingBottom: bottom }}>
      <BottomBar ad={ad} />
    </Layout>
  ) : null;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.primarySpacing,
    borderTopWidth: 1,
  },
  aboveInset: { paddingBottom: 0 },
});
