import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";
import { _, EMPTY_ARRAY } from "src/core";
import { ProductStatus } from "src/domain";
import { Screen, SwipedPages, TopTabBar } from "src/generic";
import { TurnedPage, turnedSideways } from "src/kit";
import { OrdersRoutes } from "src/navigation";
import { createScreenTrackingEvent, EventName, PageSection, PageType, useTrackEvent } from "src/tracking";
import { OrdersList } from "../components/orders/OrdersList";
import { MyOrdersHeader } from "../components/titledHeaders";

const Tabs = createMaterialTopTabNavigator();
const FILTER_EVENT = createScreenTrackingEvent(
  PageType.MY_ORDERS,
  EventName.USER_ORDERS_FILTER_CHANGE,
  PageSection.HEADER,
);

const ActiveOrders = () => <OrdersList status={ProductStatus.ACTIVE} />;
const ScheduledOrders = () => <OrdersList status={ProductStatus.SCHEDULED} />;
const ExpiredOrders = () => <OrdersList status={ProductStatus.EXPIRED} />;

export default function MyOrdersScreen() {
  const track = useTrackEvent(FILTER_EVENT);
  return (
    <Screen edges={EMPTY_ARRAY} header={<MyOrdersHeader />}>
      <Tabs.Navigator
        backBehavior="none"
        layout={SwipedPages}
        pagerStyle={turnedSideways}
        screenLayout={TurnedPage}
        tabBar={(bar) => <TopTabBar {...bar} onChoose={(value) => track({ value })} />}
      >
        <Tabs.Screen
          name={OrdersRoutes.ACTIVE}
          component={ActiveOrders}
          options={{ title: _("ACTIVE"), tabBarButtonTestID: "activeOrdersList" }}
        />
        <Tabs.Screen
          name={OrdersRoutes.SCHEDULED}
          component={ScheduledOrders}
          options={{ title: _("SCHEDULED"), tabBarButtonTestID: "scheduledOrdersList" }}
        />
        <Tabs.Screen
          name={OrdersRoutes.EXPIRED}
          component={ExpiredOrders}
          options={{ title: _("EXPIRED"), tabBarButtonTestID: "expiredOrdersList" }}
        />
      </Tabs.Navigator>
    </Screen>
  );
}
