import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useIsResourceInErrorState } from "src/api";
import { _, addTestID } from "src/core";
import { DeliveryOrderState } from "src/domain";
import { LoadingWithText } from "src/generic";
import { Button, Text } from "src/kit";
import { MainRoutes, pushAction, useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";
import {
  BUYING_LISTS,
  useActiveBuyingDeliveryOrders,
  useArchivedBuyingDeliveryOrders,
  useIsFetchingActiveBuyerDeliveryOrder,
  useIsFetchingArchivedBuyerDeliveryOrder,
  useLoadBuyerDeliveryOrder,
} from "../../buying";
import { useDeliveryOrderActions } from "../../orderActions";
import { StatusDetailsInfo } from "../../status";
import type { BuyerOrderInfo } from "../../types";
import { DeliveryOfferInfoCard } from "./DeliveryOfferInfoCard";
import { EmptyDeliveryOrders } from "./EmptyDeliveryOrders";
import { OrderCardsList } from "./OrderCardsList";

function ActionButton({ item }: { item: BuyerOrderInfo }) {
  const action = useDeliveryOrderActions(item);
  if (!action) {
    return null;
  }
  return (
    <View style={styles.action}>
      <Button
        {...addTestID("actionButton")}
        appearance="outline"
        disabled={!action.onPress}
        onPress={action.onPress}
      >
        {action.label}
      </Button>
      {action.disabledActionText ? (
        <Text category="c1" appearance="hint" {...addTestID("disabledActionText")}>
          {action.disabledActionText}
        </Text>
      ) : null}
    </View>
  );
}

const BuyerDeliveryOrderItem = memo(function BuyerDeliveryOrderItem({ item }: { item: BuyerOrderInfo }) {
  const navigation = useNavigation();
  const { status, deliveryType, adExternalID, state } = item;
  return (
    <DeliveryOfferInfoCard
      testID="buyerDeliveryOrderItem"
      orderInfo={item}
      // Pushed, as a return to an ad page further down would close this list.
      onPress={() => navigation.dispatch(pushAction(MainRoutes.AD_DETAILS_DEEPLINKING, { adExternalID }))}
      status={<StatusDetailsInfo status={status} deliveryType={deliveryType} isBuyer />}
      action={state === DeliveryOrderState.ACTIVE && <ActionButton item={item} />}
    />
  );
});

const renderItem = ({ item }: { item: BuyerOrderInfo }) => <BuyerDeliveryOrderItem item={item} />;

interface BuyerDeliveryOrdersTabProps {
  state: DeliveryOrderState;
  orders: readonly BuyerOrderInfo[];
  isRefreshing: boolean;
}

function BuyerDeliveryOrdersTab({ state, orders, isRefreshing }: BuyerDeliveryOrdersTabProps) {
  const load = useLoadBuyerDeliveryOrder(state);
  const hasFailed = useIsResourceInErrorState(BUYING_LISTS[state]);
  if (isRefreshing && orders.length === 0) {
    return <LoadingWithText text={_("Loading offers...")} />;
  }
  return (
    <OrderCardsList
      testID={`buyingOrders-${state}`}
      data={orders}
      renderItem={renderItem}
      ListEmptyComponent={<EmptyDeliveryOrders state={state} isBuyer />}
      hasFailed={hasFailed}
      isRefreshing={isRefreshing}
      onRefresh={load}
    />
  );
}

export const BuyerActiveDeliveryOrdersTab = () => (
  <BuyerDeliveryOrdersTab
    state={DeliveryOrderState.ACTIVE}
    orders={useActiveBuyingDeliveryOrders()}
    isRefreshing={useIsFetchingActiveBuyerDeliveryOrder()}
  />
);

export const BuyerArchivedDeliveryOrdersTab = () => (
  <BuyerDeliveryOrdersTab
    state={DeliveryOrderState.ARCHIVED}
    orders={useArchivedBuyingDeliveryOrders()}
    isRefreshing={useIsFetchingArchivedBuyerDeliveryOrder()}
  />
);

const styles = StyleSheet.create({
  action: {
    alignItems: "flex-end",
    gap: Dimensions.elementSpacing,
    padding: Dimensions.secondarySpacing,
    paddingTop: 0,
  },
});
