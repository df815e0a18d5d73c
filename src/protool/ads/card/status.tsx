import { _, addTestID } from "src/core";
import type { AdVirtualState, FullAd } from "src/domain";
import { Badge } from "src/generic";
import { Text, useTheme } from "src/kit";
import { expiresSoon, formatDates, withoutOpenEnd } from "../dates";

const WAITING = "rgba(221, 221, 221, 1)";

export function useStatusBadgeConfig(state?: AdVirtualState) {
  const theme = useTheme();
  switch (state) {
    case "active":
    case "elite":
    case "featured":
      return { text: _("Active"), textColor: theme.green_06, backgroundColor: theme.green_02 };
    case "moderation_hard_reject":
    case "moderation_soft_reject":
      return { text: _("Rejected"), textColor: theme.white, backgroundColor: theme.red_06_light };
    case "moderation_pending":
    case "elite_pending":
    case "featured_pending":
      return { text: _("Pending"), textColor: theme.black, backgroundColor: WAITING };
    case "limited":
      return { text: _("Not posted"), textColor: theme.black, backgroundColor: WAITING };
    case "expired":
    case "outdated":
      return { text: _("Expired"), textColor: theme.red_06, backgroundColor: theme.red_02 };
    case "disabled":
      return { text: _("Disabled"), textColor: theme.grey_05, backgroundColor: theme.grey_02 };
    case "sold":
      return { text: _("Sold"), textColor: theme.green_06, backgroundColor: theme.green_02 };
    default:
      return undefined;
  }
}

export function AdStatusBadge({ state }: { state?: AdVirtualState }) {
  const badge = useStatusBadgeConfig(state);
  return badge ? (
    <Badge backgroundColor={badge.backgroundColor}>
      <Text {...addTestID("adStatus")} category="c2" style={{ color: badge.textColor }}>
        {badge.text}
      </Text>
    </Badge>
  ) : null;
}

/** Since or until when the ad is in its state. */
export function useDateSummary(ad: FullAd): { text: string; color?: string } {
  const { yellow_06, grey_05: color } = useTheme();
  const { createdDateLabel, expiredDateLabel, updatedDateLabel, expiredLabel } = formatDates(ad);
  switch (ad.virtualState) {
    case "active":
    case "elite":
    case "featured":
      return expiresSoon(ad)
        ? {
            text: _("Ad expires soon: {createdDateLabel} - {expiredDateLabel}", {
              createdDateLabel,
              expiredDateLabel,
            }),
            color: yellow_06,
          }
        : {
            text: withoutOpenEnd(
              _("Ad active: {createdDateLabel} - {expiredDateLabel}", { createdDateLabel, expiredDateLabel }),
            ),
            color,
          };
    case "disabled":
      return { text: _("Ad disabled: {updatedDateLabel}", { updatedDateLabel }), color };
    case "expired":
    case "outdated":
      return { text: expiredLabel && _("Ad expired: {expiredLabel}", { expiredLabel }), color };
    case "sold":
      return { text: _("Ad sold: {updatedDateLabel}", { updatedDateLabel }), color };
    case "limited":
    case "moderation_pending":
    case "featured_pending":
    case "elite_pending":
    case "moderation_soft_reject":
    case "moderation_hard_reject":
      return { text: _("Ad created: {createdDateLabel}", { createdDateLabel }), color };
    default:
      return { text: "" };
  }
}
