import type { ComponentType } from "react";
import { StyleSheet } from "react-native";
import { useSelector } from "src/core";
import { type Ad, AdUtils, type AdVirtualState, type FullAd, RealmRoles } from "src/domain";
import { BannersGroup } from "src/generic";
import { useShouldShowProTool } from "src/navigation";
import { selectUserRealmRoles } from "src/session";
import { Dimensions } from "src/theme";
import {
  DisabledBanner,
  ExpiredBanner,
  HardRejectBanner,
  OutdatedBanner,
  SoftRejectBanner,
  SoldBanner,
} from "./closedBanners";
import { LimitedAdBanner, ProtoolLimitedBanner } from "./limitedBanners";
import {
  BumpUpBanner,
  EliteAdBanner,
  FeaturedAdBanner,
  PendingBanner,
  SellFasterBanner,
} from "./liveBanners";

type Banners = Readonly<Partial<Record<AdVirtualState, ComponentType<{ ad: FullAd }>>>>;

const OF_PRIVATE_SELLERS: Required<Banners> = {
  active: ({ ad }) =>
    AdUtils.isAutoBoosted(ad) ? <BumpUpBanner ad={ad} showCTA /> : <SellFasterBanner ad={ad} />,
  featured: ({ ad }) =>
    AdUtils.isAutoBoosted(ad) ? (
      <BannersGroup status="info" style={styles.group}>
        <FeaturedAdBanner ad={ad} />
        <BumpUpBanner ad={ad} />
      </BannersGroup>
    ) : (
      <FeaturedAdBanner ad={ad} />
    ),
  elite: EliteAdBanner,
  limited: LimitedAdBanner,
  moderation_pending: ({ ad }) => (
    <PendingBanner ad={ad} showCTA={!AdUtils.isFeaturedAd(ad) && !AdUtils.isEliteAd(ad)} />
  ),
  featured_pending: PendingBanner,
  elite_pending: PendingBanner,
  moderation_soft_reject: SoftRejectBanner,
  moderation_hard_reject: HardRejectBanner,
  expired: ExpiredBanner,
  outdated: OutdatedBanner,
  disabled: DisabledBanner,
  sold: SoldBanner,
};

const OF_BUSINESSES: Banners = {
  limited: ProtoolLimitedBanner,
  moderation_soft_reject: SoftRejectBanner,
  moderation_hard_reject: HardRejectBanner,
};

/** Tells the owner which state the ad is in, and offers the next step. */
export function AdBanner({ ad }: { ad: Ad }) {
  const isDalmericAgent = useSelector(selectUserRealmRoles).includes(RealmRoles.DALMERIC_AGENT);
  const isProUser = useShouldShowProTool();
  if (!AdUtils.isFullAd(ad) || (isDalmericAgent && !isProUser)) {
    return null;
  }
  const StateBanner = ad.virtualState && (isProUser ? OF_BUSINESSES : OF_PRIVATE_SELLERS)[ad.virtualState];
  return StateBanner ? <StateBanner ad={ad} /> : null;
}

const styles = StyleSheet.create({
  group: { marginTop: Dimensions.primarySpacing, marginHorizontal: Dimensions.primarySpacing },
});
