import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { Badge } from "src/generic";
import { Text, useTheme } from "src/kit";
import { AdStateTags } from "src/myads/list";
import { useHasQuota } from "src/posting";
import { Dimensions } from "src/theme";
import { useMayChangeAd } from "../../userAgencies";
import { useIsOffered } from "./useActions";

const TONES = {
  default: ["grey_05", "grey_01"],
  warning: ["grey_05", "yellow_02"],
  error: ["red_06", "red_01"],
  info: ["blue_06", "blue_02"],
} as const;

function HintBadge({ text, kind = "default" }: { text: string; kind?: keyof typeof TONES }) {
  const theme = useTheme();
  const [color, background] = TONES[kind];
  return (
    <Badge backgroundColor={theme[background]} style={styles.hint}>
      <Text category="s2" style={{ color: theme[color] }}>
        {text}
      </Text>
    </Badge>
  );
}

function PromotionHint({ ad }: { ad: FullAd }) {
  const isOffered = useIsOffered(ad);
  return (
    isOffered("sellFaster") && <HintBadge kind="info" text={_("Promote ad to sell your product faster!")} />
  );
}

function LimitHint({ ad }: { ad: FullAd }) {
  const hasQuota = useHasQuota(ad);
  return (
    hasQuota !== undefined && (
      <HintBadge
        kind="warning"
        text={hasQuota ? _("You can now post this ad.") : _("No quota available to post this ad.")}
      />
    )
  );
}

/** The ad's promotions, or a word on what can be done with it. */
export function AdProductTags({ ad }: { ad: FullAd }) {
  const mayChange = useMayChangeAd(ad);
  switch (ad.virtualState) {
    case "featured":
    case "elite":
      return <AdStateTags ad={ad} />;
    case "active":
      return AdUtils.isAutoBoosted(ad) ? <AdStateTags ad={ad} /> : <PromotionHint ad={ad} />;
    case "limited":
      return mayChange && <LimitHint ad={ad} />;
    case "moderation_soft_reject":
      return (
        mayChange && <HintBadge kind="error" text={_("You can edit this ad and try posting it again")} />
      );
    case "moderation_hard_reject":
      return <HintBadge kind="error" text={_("Unfortunately this ad did not pass the check-up")} />;
    case "outdated":
      return mayChange && <HintBadge text={_("This ad expired. If you sold it, please mark it as sold.")} />;
    case "moderation_pending":
    case "featured_pending":
    case "elite_pending":
      return <HintBadge text={_("This ad is being reviewed and it will be live soon")} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  hint: { alignItems: "flex-start", paddingVertical: Dimensions.ternarySpacing },
});
