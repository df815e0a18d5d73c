import { useMemo } from "react";
import { usePackageAvailabilityDays } from "src/api/settings";
import { _, groupBy, type RootState, useSelector } from "src/core";
import { PackageGroupKey, type PackageOffer, PackageUtils } from "src/domain";
import { Icons } from "src/theme";
import { NO_GROUP } from "../../constants";
import {
  selectAutoBoostToTopPackages,
  selectBoostToTopPackages,
  selectElitePackages,
  selectFeaturedPackages,
  selectLimitAndFeaturedPackagesGroupedByDuration,
  selectLimitsPackages,
  selectPostMoreAndAutoBoostPackagesGroupedByAutoBoostFrequency,
} from "../../offers";
import { captionAutoBoost, captionLimitAndAutoBoost, captionLimitAndFeatured } from "./captions";
import { SectionGroup } from "./SectionGroup";

function useGroupedByDuration(
  selectOffers: (state: RootState) => readonly PackageOffer[],
  usualDays?: number,
) {
  const offers = useSelector(selectOffers);
  return useMemo(
    () => groupBy(offers, (offer) => PackageUtils.getFirstProductItem(offer)?.duration || usualDays),
    [offers, usualDays],
  );
}

export function PostMoreAndAutoBoostPackagesSectionPackagesSection() {
  const groups = useSelector(selectPostMoreAndAutoBoostPackagesGroupedByAutoBoostFrequency);
  return (
    <SectionGroup
      groupKey={PackageGroupKey.LIMIT_AND_AUTOBOOST}
      iconName={Icons.POST_MORE_ADS}
      title={_("Post More Ads and Auto Boost")}
      subtitle={
        Object.keys(groups).every((frequency) => frequency === "1")
          ? _("Post ads and ads get boosted to the top daily")
          : _("Post ads and ads get boosted to the top every few days")
      }
      groups={groups}
      captionOf={captionLimitAndAutoBoost}
    />
  );
}

export const LimitAndFeaturedPackagesSection = () => (
  <SectionGroup
    groupKey={PackageGroupKey.LIMIT_AND_FEATURED}
    iconName={Icons.POST_MORE_ADS_FEATURED}
    title={_("Post More Ads and Get Featured")}
    subtitle={_("Post more ads and get noticed with the “Featured” tag among the top")}
    groups={useSelector(selectLimitAndFeaturedPackagesGroupedByDuration)}
    captionOf={captionLimitAndFeatured}
  />
);

export const LimitsPackagesSection = () => (
  <SectionGroup
    groupKey={PackageGroupKey.LIMIT}
    iconName={Icons.POST_MORE_ADS}
    title={_("Post More Ads")}
    subtitle={_("Post ads in the selected category")}
    groups={useGroupedByDuration(selectLimitsPackages, usePackageAvailabilityDays())}
    captionOf={(_offer, key) => _("Post ads valid <em>for {key} days</em>", { key })}
  />
);

export const ElitePackagesSection = () => (
  <SectionGroup
    groupKey={PackageGroupKey.ELITE}
    iconName={Icons.ELITE_AD_PACKAGE}
    title={_("Elite Ad")}
    subtitle={_("Place your ad above all other ads in the chosen category")}
    hint={_("Can only be used on active ad")}
    groups={useGroupedByDuration(selectElitePackages)}
    captionOf={(_offer, key) =>
      key === NO_GROUP ? undefined : _("Elite ad valid for <em>{key} days</em>", { key })
    }
  />
);

export const FeaturedPackagesSection = () => (
  <SectionGroup
    groupKey={PackageGroupKey.FEATURED}
    iconName={Icons.FEATURE_AD_PACKAGE}
    title={_("Feature Service")}
    subtitle={_('Get noticed with the "Featured" tag among the top.')}
    hint={_("Can only be used on active ad")}
    groups={useGroupedByDuration(selectFeaturedPackages)}
    captionOf={(_offer, key) =>
      key === NO_GROUP ? undefined : _("Feature Service valid for <em>{key} days</em>", { key })
    }
  />
);

export function BoostToTopPackagesSection() {
  const offers = useSelector(selectBoostToTopPackages);
  return (
    <SectionGroup
      groupKey={PackageGroupKey.BOOST_TO_TOP}
      iconName={Icons.BOOST_TO_TOP}
      title={_("Boost to Top")}
      subtitle={_("Back on top like a new ad")}
      hint={_("Can only be used on active ad")}
      groups={offers.length > 0 ? { [NO_GROUP]: offers } : {}}
    />
  );
}

export function AutoBoostToTopPackagesSection() {
  const isDaily = useSelector(selectAutoBoostToTopPackages).every(
    (offer) => PackageUtils.getFirstProductItem(offer)?.frequency === 1,
  );
  return (
    <SectionGroup
      groupKey={PackageGroupKey.AUTOBOOST}
      iconName={Icons.BOOST_TO_TOP}
      title={_("Auto boost to top")}
      subtitle={
        isDaily ? _("Your ad will be auto-refreshed daily") : _("Your ad will be auto-refreshed periodically")
      }
      hint={_("Can only be used on active ad")}
      groups={useGroupedByDuration(selectAutoBoostToTopPackages)}
      captionOf={captionAutoBoost}
    />
  );
}
