import { useDispatch } from "react-redux";
import { loadResource } from "src/api";
import { _, Resource, useSelector } from "src/core";
import type { FullAd } from "src/domain";
import { ProtoolRoutes } from "src/navigation";
import { CardPlaceholder } from "../ads/card";
import { AdCard } from "../ads/card/AdCard";
import { MyAdsHeader } from "../ads/filters/MyAdsHeader";
import { selectAdsFilters, selectNextPageURL, selectProToolAds } from "../ads/selectors";
import { PagedList } from "../components/PagedList";
import { ProToolScreen } from "./screenHeader";

const renderAd = (ad: FullAd) => <AdCard ad={ad} />;

function AdsList() {
  const dispatch = useDispatch();
  return (
    <PagedList
      resource={Resource.AGENCY_ADS}
      testID="proToolAdsList"
      rows={useSelector(selectProToolAds)}
      renderRow={renderAd}
      fetch={useSelector((state) => state.agencyAds.fetch)}
      filters={useSelector(selectAdsFilters)}
      hasMore={Boolean(useSelector(selectNextPageURL))}
      load={(reason) => dispatch(loadResource(Resource.AGENCY_ADS, reason))}
      Placeholder={CardPlaceholder}
      emptyText={_("You don't have ads with current filters")}
    />
  );
}

export default function MyAdsScreen() {
  return (
    <ProToolScreen title={_("My Ads")} route={ProtoolRoutes.ADS}>
      <MyAdsHeader />
      <AdsList />
    </ProToolScreen>
  );
}
