import { FlashList } from "@shopify/flash-list";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { _, addTestID, Resource, useSelector } from "src/core";
import { VerticalProgressPoints } from "src/generic";
import { Text } from "src/kit";
import { type Bar, PlaceholderShapes } from "src/listing/cards";
import { selectIsUserProAdmin } from "src/session";
import { Dimensions } from "src/theme";
import { ListFooter } from "../../components/ListFooter";
import { consumptionLoads } from "../actions";
import { selectConsumptionQuery, selectCreditConsumptionLog, selectNextPageURL } from "../selectors";
import { AdConsumptionCard } from "./AdConsumptionCard";
import { PackageConsumptionBreakdown } from "./PackageConsumptionBreakdown";

const BARS: Bar[] = [
  [12, 12, "35%", 20],
  [12, 40, "70%", 16],
  [12, 76, 80, 80],
  [104, 76, "45%", 16],
];

const CardPlaceholder = () => (
  <VerticalProgressPoints>
    <PlaceholderShapes bars={BARS} style={styles.placeholder} />
  </VerticalProgressPoints>
);

function useCreditConsumptionLog() {
  const dispatch = useDispatch();
  const query = useSelector(selectConsumptionQuery);
  const nextPageURL = useSelector(selectNextPageURL);
  const status = useSelector((state) => state.creditConsumptionLog.fetch.status);
  return {
    data: useSelector(selectCreditConsumptionLog),
    status,
    loadMore() {
      if (query && nextPageURL && status !== ResourceActionStatus.LOADING) {
        dispatch(
          loadResource(Resource.CREDIT_CONSUMPTION_LOG, ResourceFetchReason.LOAD_NEXT_PAGE, {
            ...query,
            nextPageURL,
          }),
        );
      }
    },
    reload() {
      for (const load of query ? consumptionLoads(ResourceFetchReason.USER_REFRESH, query) : []) {
        dispatch(load);
      }
    },
  };
}

/** How credits were spent, by kind and one by one. The children stand first. */
export function ConsumptionLogList({ children }: { children: ReactNode }) {
  const isAdmin = useSelector(selectIsUserProAdmin);
  const { data, status, loadMore, reload } = useCreditConsumptionLog();
  return (
    <FlashList
      {...addTestID("consumptionLog")}
      tabIndex={0}
      data={data}
      extraData={isAdmin}
      renderItem={({ item }) => (
        <VerticalProgressPoints>
          <AdConsumptionCard adConsumption={item} showAgent={isAdmin} />
        </VerticalProgressPoints>
      )}
      ListHeaderComponent={
        <View style={styles.header}>
          {children}
          <PackageConsumptionBreakdown showTotalConsumption={isAdmin} />
          <Text category="h6" role="heading">
            {_("Consumption Log")}
          </Text>
        </View>
      }
      ListFooterComponent={
        <ListFooter
          status={status}
          isEmpty={data.length === 0}
          emptyText={_("You don't have any consumptions yet")}
          Placeholder={CardPlaceholder}
          onRetry={reload}
        />
      }
      onEndReached={loadMore}
      onEndReachedThreshold={0.2}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

const { primarySpacing, contentSpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { padding: primarySpacing },
  header: { gap: contentSpacing, marginBottom: primarySpacing },
  placeholder: { height: 172 },
});
