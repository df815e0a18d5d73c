import { memo, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import {
  ResourceActionStatus,
  ResourceFetchReason,
  useIsAwaited,
  useIsPulled,
  useIsResourceInErrorState,
  useIsRunning,
  useLoadResource,
} from "src/api";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource, useHasInternet, useSelector } from "src/core";
import type { FullAd } from "src/domain";
import {
  ErrorMessageWithRetry,
  GraphicWithTitleAndMessage,
  List,
  LoadingWithText,
  NoInternetView,
} from "src/generic";
import { Button } from "src/kit";
import { useNavigateToAdCreation } from "src/navigation";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions, Icons } from "src/theme";
import { selectIsFiltered, selectMyAdsNextPageURL, selectMyAdsResults } from "../selectors";
import { MyAdsCard } from "./MyAdsCard";

const { MY_ADS } = Resource;
const { USER_REFRESH, LOAD_NEXT_PAGE, FOREGROUND_REFRESH } = ResourceFetchReason;

const useLoadMyAds = (reason: ResourceFetchReason) => useLoadResource(MY_ADS, reason);

const Failure = ({ reason }: { reason: ResourceFetchReason }) => (
  <ErrorMessageWithRetry subtitle={_("ads")} onRetryPress={useLoadMyAds(reason)} />
);

function FirstAd() {
  const sell = useNavigateToAdCreation();
  return (
    <GraphicWithTitleAndMessage image={Icons.PAA_ADD_IMAGES} title={_("You don't have any ads yet")}>
      <Button onPress={() => sell()}>{_("Start selling")}</Button>
    </GraphicWithTitleAndMessage>
  );
}

function WithoutAds() {
  const isOffline = useHasInternet() === false;
  const isLoading = useIsAwaited(MY_ADS);
  const hasFailed = useIsResourceInErrorState(MY_ADS);
  const isFiltered = useSelector(selectIsFiltered);
  if (isOffline) {
    return <NoInternetView />;
  }
  if (hasFailed) {
    return <Failure reason={FOREGROUND_REFRESH} />;
  }
  if (isLoading) {
    return <LoadingWithText text={_("Loading ads...")} style={styles.loading} />;
  }
  return isFiltered ? (
    <GraphicWithTitleAndMessage
      image={Icons.NO_RESULTS}
      title={_("You don't have ads with current filters")}
    />
  ) : (
    <FirstAd />
  );
}

/** The ads on screen stay after a refresh that failed, but may be out of date. */
function FailedRefresh() {
  const hasAds = useSelector(selectMyAdsResults).length > 0;
  const { status, reason } = useSelector((state) => state.myAds.fetch);
  return hasAds && status === ResourceActionStatus.FAILED && reason !== LOAD_NEXT_PAGE ? (
    <View style={styles.aboveAds}>
      <Failure reason={USER_REFRESH} />
    </View>
  ) : null;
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
const renderAd = (ad: FullAd) => <MyAdsCard ad={ad} />;

/** Each ad once: one that was posted between two pages pushes the last of the first page onto the second. */
function useMyAdsResults(): FullAd[] {
  const stored = useSelector(selectMyAdsResults);
  return useMemo(() => [...new Map(stored.map((ad) => [ad.externalID, ad])).values()], [stored]);
}

/** Absent on the last page, and while a page loads. */
function useLoadMoreAds(): (() => void) | undefined {
  const isBusy = useIsRunning(MY_ADS);
  const hasMore = Boolean(useSelector(selectMyAdsNextPageURL));
  const loadMore = useLoadMyAds(LOAD_NEXT_PAGE);
  return hasMore && !isBusy ? loadMore : undefined;
}

export const MyAdsList = memo(function MyAdsList() {
  useFresh(Resource.MY_ADS);
  return (
    <List
      rows={useMyAdsResults()}
      keyOf={keyOf}
      renderRow={renderAd}
      onEndReached={useLoadMoreAds()}
      refreshControl={
        <RefreshControl refreshing={useIsPulled(MY_ADS)} onRefresh={useLoadMyAds(USER_REFRESH)} />
      }
      whenEmpty={<WithoutAds />}
      header={<FailedRefresh />}
      footer={<FurtherPage />}
      {...addTestID("recyclerList")}
    />
  );
});

const styles = StyleSheet.create({
  loading: { minHeight: Dimensions.screenHeight / 2 },
  aboveAds: { paddingBottom: Dimensions.primarySpacing },
  further: { paddingBottom: Dimensions.primarySpacing },
});
