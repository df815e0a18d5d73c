import { FlashList } from "@shopify/flash-list";
import { memo, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import {
  ResourceActionStatus,
  ResourceFetchReason,
  useIsResourceInErrorState,
  useIsResourceInFetchState,
  useLoadResource,
} from "src/api";
import { _, addTestID, Resource, useHasInternet, useSelector } from "src/core";
import type { FullAd } from "src/domain";
import { ErrorMessageWithRetry, LoadingWithText } from "src/generic";
import { Text } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions } from "src/theme";
import { selectIsLoadingMyAds, selectMyAdsNextPageURL, selectMyAdsResults } from "../selectors";
import { MyAdsCard } from "./MyAdsCard";

const { MY_ADS } = Resource;
const { USER_REFRESH, LOAD_NEXT_PAGE, FOREGROUND_REFRESH } = ResourceFetchReason;
const running = { statuses: [ResourceActionStatus.LOADING] };
const pulled = { ...running, reasons: [USER_REFRESH] };

const Message = ({ text }: { text: string }) => (
  <Text category="h5" role="status" style={styles.message}>
    {text}
  </Text>
);

const Failure = ({ reason }: { reason: ResourceFetchReason }) => (
  <ErrorMessageWithRetry subtitle={_("ads")} onRetryPress={useLoadResource(MY_ADS, reason)} />
);

function WithoutAds() {
  const isOffline = useHasInternet() === false;
  const isLoading = useSelector(selectIsLoadingMyAds);
  const hasFailed = useIsResourceInErrorState(MY_ADS);
  if (isOffline) {
    return <Message text={_("Oops...the internet connection appears to be offline.")} />;
  }
  if (hasFailed) {
    return <Failure reason={FOREGROUND_REFRESH} />;
  }
  return isLoading ? (
    <LoadingWithText text={_("Loading ads...")} />
  ) : (
    <Message text={_("You don't have ads with current filters")} />
  );
}

function FurtherPage() {
  const { status, reason } = useSelector((state) => state.myAds.fetch);
  if (reason !== LOAD_NEXT_PAGE || status === ResourceActionStatus.SUCCESS) {
    return null;
  }
  return status === ResourceActionStatus.FAILED ? (
    <Failure reason={LOAD_NEXT_PAGE} />
  ) : (
    <LoadingWithText style={styles.further} />
  );
}

const keyOf = ({ externalID }: FullAd) => externalID;
const renderAd = ({ item }: { item: FullAd }) => <MyAdsCard ad={item} />;

export const MyAdsList = memo(function MyAdsList() {
  const stored = useSelector(selectMyAdsResults);
  // An ad that was posted between two pages pushes the last one of the first page onto the second.
  const ads = useMemo(() => [...new Map(stored.map((ad) => [ad.externalID, ad])).values()], [stored]);
  const isBusy = useIsResourceInFetchState(MY_ADS, running);
  const loadMore = useLoadResource(MY_ADS, LOAD_NEXT_PAGE);
  const hasMore = Boolean(useSelector(selectMyAdsNextPageURL));
  return (
    <FlashList
      data={ads}
      keyExtractor={keyOf}
      renderItem={renderAd}
      onEndReached={hasMore && !isBusy ? loadMore : undefined}
      onEndReachedThreshold={0.2}
      refreshControl={
        <RefreshControl
          refreshing={useIsResourceInFetchState(MY_ADS, pulled)}
          onRefresh={useLoadResource(MY_ADS, USER_REFRESH)}
        />
      }
      ListEmptyComponent={
        <View style={styles.empty}>
          <WithoutAds />
        </View>
      }
      ListFooterComponent={FurtherPage}
      showsVerticalScrollIndicator={false}
      {...addTestID("recyclerList")}
    />
  );
});

const styles = StyleSheet.create({
  empty: { minHeight: Dimensions.screenHeight / 2, justifyContent: "center" },
  message: { textAlign: "center", marginHorizontal: Dimensions.primarySpacing },
  further: { paddingBottom: Dimensions.primarySpacing },
});
