import { FlashList } from "@shopify/flash-list";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceFetchReason } from "src/api";
import { _, EMPTY_ARRAY, useHasInternet, useSelector } from "src/core";
import { type Order, ProductStatus } from "src/domain";
import { ContentPlaceholder, GraphicWithTitleAndMessage, type PlaceholderShape } from "src/generic";
import { Layout, useTheme } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions, Icons } from "src/theme";
import {
  selectIsLoadingOrders,
  selectListedOrderStatus,
  useIsLoadingOrders,
  useLoadOrders,
  useOrders,
} from "../../orders";
import { BorderedCard } from "../BorderedCard";
import { OrderCard } from "./OrderCard";

const PLACEHOLDERS = [1, 2, 3, 4, 5, 6];
const SHAPES: PlaceholderShape[] = [
  [0, 0, "40%", 20],
  [0, 36, "90%", 14],
  [0, 62, "70%", 14],
  ["0%", 112, "28%", 40],
  ["36%", 112, "28%", 40],
  ["72%", 112, "28%", 40],
  [0, 186, "80%", 20],
];

const OrderPlaceholder = () => (
  <BorderedCard style={styles.placeholder}>
    <ContentPlaceholder testID="orderPlaceholder" shapes={SHAPES} />
  </BorderedCard>
);

function EmptyOrders({ status }: { status: ProductStatus }) {
  const messages = {
    [ProductStatus.ACTIVE]: _("You don't have any active orders."),
    [ProductStatus.EXPIRED]: _("You don't have any expired orders."),
    [ProductStatus.SCHEDULED]: _("You don't have any scheduled orders."),
  };
  const message = useHasInternet() === false ? _("No internet connection") : messages[status];
  return (
    <View style={styles.empty}>
      <GraphicWithTitleAndMessage image={Icons.BAG} title={_("Nothing here...")} message={message} />
    </View>
  );
}

const keyOf = ({ id }: Order) => String(id);
const renderOrder = ({ item }: { item: Order }) => <OrderCard order={item} />;
const ON_PULL = [ResourceFetchReason.USER_REFRESH];

/** The three tabs share one slice; a tab shows placeholders while that holds another's purchases. */
export const OrdersList = memo(function OrdersList({ status }: { status: ProductStatus }) {
  const theme = useTheme();
  const orders = useOrders();
  const isLoading = useSelector(
    (state) => selectIsLoadingOrders(state) || selectListedOrderStatus(state) !== status,
  );
  const isRefreshing = useIsLoadingOrders(ON_PULL);
  const refresh = useLoadOrders(ResourceFetchReason.USER_REFRESH, status);
  return (
    <Layout level="3" style={styles.page}>
      <FlashList
        data={isLoading ? EMPTY_ARRAY : orders}
        keyExtractor={keyOf}
        renderItem={renderOrder}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={refresh}
            tintColor={theme["color-primary-default"]}
          />
        }
        ListEmptyComponent={
          isLoading ? (
            <View>
              {PLACEHOLDERS.map((key) => (
                <OrderPlaceholder key={key} />
              ))}
            </View>
          ) : (
            <EmptyOrders status={status} />
          )
        }
      />
    </Layout>
  );
});

const { primarySpacing, screenHeight } = Dimensions;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: primarySpacing, paddingBottom: primarySpacing },
  placeholder: { marginTop: primarySpacing },
  empty: { height: 0.7 * screenHeight, marginTop: primarySpacing },
});
