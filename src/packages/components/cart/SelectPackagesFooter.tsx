import { memo, useEffect, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { _, addTestID, joinList, useSelector } from "src/core";
import type { Ad } from "src/domain";
import { AnimatedBottomSheet, type BottomSheetHandle } from "src/generic";
import { Button, Layout } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { EventName, PageSection, PageType, useTrackEvent } from "src/tracking";
import { selectCartProductIds, useConfirmPayment } from "../../cart";
import { CartDetails } from "./CartDetails";

/** How much of the resting sheet shows above the bar: its handle and the total. */
export const CART_PEEK = 60;
const ROOM_ABOVE = 80;

const SHOW_CART_EVENT = {
  event: EventName.PACKAGES_VIEW_CART,
  parameters: { page_type: PageType.BUY_PACKAGE, page_section: PageSection.FOOTER },
};

const { primarySpacing, contentSpacing } = Dimensions;

function useBottomSheetDimensions(entries: number, restingPosition: number) {
  const hasInset = useSafeAreaInsets().bottom > 0;
  const room = useWindowDimensions().height - ROOM_ABOVE - restingPosition;
  return {
    bounceHeight: useAdjustedSize(110) - (hasInset ? 0 : primarySpacing),
    height: Math.min(room, entries * useAdjustedSize(82) + 2 * primarySpacing),
  };
}

/** The sheet bounces when the first offer arrives and closes when the last one goes. */
function useCartSheet(entries: number) {
  const sheet = useRef<BottomSheetHandle>(null);
  const wasEmpty = useRef(true);
  useEffect(() => {
    if (entries === 0) {
      sheet.current?.reset();
    } else if (entries === 1 && wasEmpty.current) {
      sheet.current?.bounce();
    }
    wasEmpty.current = entries === 0;
  }, [entries]);
  return sheet;
}

export const SelectPackagesFooter = memo(function SelectPackagesFooter({ ad }: { ad?: Ad }) {
  const offerIDs = useSelector(selectCartProductIds);
  const confirmPayment = useConfirmPayment();
  const trackShown = useTrackEvent(SHOW_CART_EVENT);
  const [barHeight, setBarHeight] = useState(0);
  const restingPosition = barHeight && barHeight + CART_PEEK;
  const sizes = useBottomSheetDimensions(offerIDs.length, restingPosition);
  const sheet = useCartSheet(offerIDs.length);
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = bottom > 0 ? Math.max(2 * primarySpacing, bottom) : primarySpacing;
  return (
    <>
      <AnimatedBottomSheet
        ref={sheet}
        {...sizes}
        resetOnBackdropPress
        initialPosition={restingPosition}
        onShow={() => trackShown({ product_id: joinList(offerIDs) })}
      >
        <View style={{ flex: 1, marginBottom: barHeight }}>
          <CartDetails />
        </View>
      </AnimatedBottomSheet>
      <Layout
        level="3"
        onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
        style={{ paddingHorizontal: primarySpacing, paddingTop: contentSpacing, paddingBottom }}
      >
        <Button
          {...addTestID("submitButton")}
          disabled={offerIDs.length === 0}
          onPress={() => confirmPayment(ad)}
        >
          {_("Proceed to Pay")}
        </Button>
      </Layout>
    </>
  );
});
