import { _ } from "src/core";
import { type PackageOffer, PackageType, PackageUtils } from "src/domain";

const USUAL_LIMIT_DAYS = 30;

const days = (count: number) =>
  _("{0, plural, one {# day} two {# days} other {# days} few {# days} many {# days}}", { 0: count });

const limitDaysOf = (offer: PackageOffer) =>
  PackageUtils.getFirstProductItemOfType(offer, PackageType.AD_LIMIT_BUMP)?.duration ?? USUAL_LIMIT_DAYS;

export function captionLimitAndAutoBoost(offer: PackageOffer): string {
  const boost = PackageUtils.getFirstProductItemOfType(offer, PackageType.AUTO_REFRESH_AD);
  const frequency = boost?.frequency ?? 1;
  const limitDays = days(limitDaysOf(offer));
  const autoRefreshDays = days(frequency);
  if (!boost?.duration) {
    return frequency === 1
      ? _("Post Ads valid for <em>{limitDays}</em> and refreshed daily", { limitDays })
      : _("Post Ads valid for <em>{limitDays}</em> and refreshed every <em>{autoRefreshDays}</em>", {
          limitDays,
          autoRefreshDays,
        });
  }
  const autoRefreshDurationDays = days(boost.duration);
  return frequency === 1
    ? _(
        "Post Ads valid for <em>{limitDays}</em>, Auto Boost your ad daily for <em>{autoRefreshDurationDays}</em>",
        {
          limitDays,
          autoRefreshDurationDays,
        },
      )
    : _(
        "Post Ads valid for <em>{limitDays}</em>, Auto Boost service valid for <em>{autoRefreshDurationDays}</em>, Ad will be auto-refreshed every <em>{autoRefreshDays}</em>",
        { limitDays, autoRefreshDurationDays, autoRefreshDays },
      );
}

export function captionLimitAndFeatured(offer: PackageOffer): string {
  const limit = limitDaysOf(offer);
  const featured = PackageUtils.getFirstProductItemOfType(offer, PackageType.FEATURED_AD)?.duration ?? 1;
  const featuredDays = days(featured);
  return limit === featured
    ? _("Post featured ads valid for <em>{featuredDays}</em>", { featuredDays })
    : _("Post Ads valid for <em>{limitDays}</em>, Feature Service valid for <em>{featuredDays}</em>", {
        limitDays: days(limit),
        featuredDays,
      });
}

export function captionAutoBoost(offer: PackageOffer): string | undefined {
  const { duration, frequency } = PackageUtils.getFirstProductItem(offer) ?? {};
  if (!duration) {
    return undefined;
  }
  const durationText = days(duration);
  return frequency && frequency > 1
    ? _(
        "Auto Boost Service valid for <em>{durationText}</em>, ad will be auto-refreshed every <em>{frequencyText}</em>",
        { durationText, frequencyText: days(frequency) },
      )
    : _("Auto Boost your ad daily for <em>{durationText}</em>", { durationText });
}
