import type { Locale } from "date-fns";
import { formatDistanceStrict } from "date-fns/formatDistanceStrict";
import { _, countDaysSince, formatTimestamp, now } from "src/core";
import { ProductType } from "src/domain";
import { type IconName, Icons } from "src/theme";

const DAYS_IN_A_MONTH = 30;

export function describeDay(usedAt: number, locale?: Locale): string {
  const time = usedAt * 1000;
  const days = countDaysSince(time);
  return days === 0
    ? _("Today, {0}", { 0: formatTimestamp(time, "HH:mm", locale) })
    : _("{0} ago", {
        0: formatDistanceStrict(time, now(), { locale, unit: days >= DAYS_IN_A_MONTH ? "month" : undefined }),
      });
}

export type Kind = [label: string, icon: IconName];

/** What a row of the breakdown is called; nothing for products that it does not show. */
export function describeKind(products: readonly ProductType[]): Kind | undefined {
  const posts = products.includes(ProductType.LIMIT_BUMP);
  if (products.includes(ProductType.ELITE)) {
    return posts
      ? [_("Post Ad & Elite"), Icons.POST_MORE_ADS_ELITE]
      : [_("Elite Service"), Icons.ELITE_AD_PACKAGE];
  }
  if (products.includes(ProductType.FEATURED)) {
    return posts
      ? [_("Post Ad & Feature"), Icons.POST_MORE_ADS_FEATURED]
      : [_("Feature Service"), Icons.FEATURE_AD_PACKAGE];
  }
  if (products.includes(ProductType.AUTO_REFRESH_AD)) {
    return posts
      ? [_("Post Ad & Auto Boost to Top"), Icons.POST_MORE_ADS_BOOST]
      : [_("Auto Boost to Top"), Icons.BOOST_TO_TOP];
  }
  return posts ? [_("Post Ad"), Icons.POST_MORE_ADS] : undefined;
}
