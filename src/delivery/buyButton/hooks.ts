import { useDispatch } from "react-redux";
import { _ } from "src/core";
import type { Ad } from "src/domain";
import { MainRoutes, useNavigation } from "src/navigation";
import { EventName, type EventParameters, trackAdEvent } from "src/tracking";
import { useAdHasActiveDeliveryOrder } from "../buying";

/** The button that orders an ad with delivery, or leads to the order that is running for it. */
export function useBuyWithDeliveryCTA(ad: Ad, parameters: EventParameters, fullLabel = true) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const track = (event: EventName) => dispatch(trackAdEvent({ event, parameters }, ad));
  const showOrders = () => {
    navigation.navigate(MainRoutes.BUYING_DELIVERY_ORDERS_LIST);
    track(EventName.CHECK_YOUR_DELIVERY);
  };
  const buy = () => {
    navigation.navigate(MainRoutes.BUY_WITH_DELIVERY, { ad });
    track(EventName.BUY_WITH_DELIVERY);
  };
  return useAdHasActiveDeliveryOrder(ad.externalID)
    ? { text: _("Check your delivery"), onPress: showOrders }
    : { text: fullLabel ? _("Buy with delivery") : _("Buy"), onPress: buy };
}
