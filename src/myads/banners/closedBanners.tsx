import { _ } from "src/core";
import type { FullAd } from "src/domain";
import { Banner } from "src/generic";
import { useGoToEditAd, useNavigateToLearnMoreModal, useNavigateToMarkAsSold } from "src/navigation";
import { Icons } from "src/theme";
import { PostAdFlowType } from "src/tracking";
import { useFinalizeDeleteAd } from "../closing";
import { BannerButton } from "./BannerButton";
import { formatDay } from "./liveBanners";

interface Props {
  ad: FullAd;
}

function LearnMoreButton({ ad }: Props) {
  const learnMore = useNavigateToLearnMoreModal();
  return <BannerButton appearance="tertiary" text={_("Learn more")} onPress={() => learnMore(ad)} />;
}

function RepublishButton({ ad }: Props) {
  const edit = useGoToEditAd();
  return <BannerButton text={_("Republish Ad")} onPress={() => edit(ad, PostAdFlowType.REPUBLISH)} />;
}

const describeExpiry = ({ expiresAt }: FullAd) =>
  expiresAt ? [_("The ad expired on: {expiredOn}", { expiredOn: formatDay(expiresAt) })] : [];

export const SoftRejectBanner = ({ ad }: Props) => (
  <Banner
    status="danger"
    icon={Icons.SOFT_REJECT_BANNER}
    title={_("Your Ad was not approved")}
    description={_("You can edit the ad and try posting it again")}
    cta={<LearnMoreButton ad={ad} />}
  />
);

export const HardRejectBanner = ({ ad }: Props) => (
  <Banner
    status="danger"
    icon={Icons.SIGNAL_ERROR}
    title={_("Your Ad was rejected")}
    description={_("Unfortunately this ad did not pass the checkup")}
    cta={<LearnMoreButton ad={ad} />}
  />
);

export const ExpiredBanner = ({ ad }: Props) => (
  <Banner
    status="warning"
    icon={Icons.SIGNAL_WARNING}
    title={_("Your Ad is expired")}
    description={describeExpiry(ad)}
    cta={<RepublishButton ad={ad} />}
  />
);

export function OutdatedBanner({ ad }: Props) {
  const markAsSold = useNavigateToMarkAsSold();
  return (
    <Banner
      status="warning"
      icon={Icons.SIGNAL_WARNING}
      title={_("Your Ad is expired")}
      description={[...describeExpiry(ad), _("If you made a sale, please mark it as sold")]}
      cta={<BannerButton appearance="tertiary" text={_("Mark as sold")} onPress={() => markAsSold(ad)} />}
    />
  );
}

export const DisabledBanner = ({ ad }: Props) => (
  <Banner
    status="warning"
    icon={Icons.SIGNAL_WARNING}
    title={_("Ad is disabled")}
    description={_("You deactivated this ad on: {updatedAt}", { updatedAt: formatDay(ad.updatedAt) })}
    cta={<RepublishButton ad={ad} />}
  />
);

export function SoldBanner({ ad }: Props) {
  const remove = useFinalizeDeleteAd();
  return (
    <Banner
      status="success"
      icon={Icons.BADGE_GOOD_2}
      title={_("Sold")}
      description={_("You marked this ad as sold on: {updatedAt}", { updatedAt: formatDay(ad.updatedAt) })}
      cta={<BannerButton appearance="tertiary" text={_("Remove")} onPress={() => remove(ad)} />}
    />
  );
}
