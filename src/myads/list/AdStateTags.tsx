import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, i18n } from "src/core";
import { AdProduct, AdUtils, AdVirtualState, type FullAd } from "src/domain";
import { Tag } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { EliteBadge } from "src/listing/cards";
import { useCanPostAdForFree, useDurationUntilNextFreePostByAd } from "src/posting";
import { Dimensions, Icons } from "src/theme";
import { describeWaitForFreePost } from "../texts";

interface Hint {
  text: string;
  expiresSoon?: boolean;
}

export function HintText({ text, expiresSoon = false }: Hint) {
  const { grey_08 } = useTheme();
  return (
    <>
      <Text category={expiresSoon ? "s2" : "p2"} style={styles.hint}>
        {text}
      </Text>
      {expiresSoon && (
        <Icon
          name={Icons.WARNING_OUTLINE}
          fill={grey_08}
          width={Dimensions.iconTernary}
          height={Dimensions.iconTernary}
        />
      )}
    </>
  );
}

const TagRow = ({ hint, children }: { hint?: Hint; children: ReactNode }) => (
  <View style={styles.row}>
    {children}
    {hint && <HintText {...hint} />}
  </View>
);

type Tone = "active" | "bump-up" | "featured" | "disabled" | "rejected" | "default";

function StateTag({ text, tone = "default", hint }: { text: string; tone?: Tone; hint?: Hint }) {
  const theme = useTheme();
  return (
    <TagRow hint={hint}>
      <Tag
        value={text}
        textColor={theme[`color-${tone}-tag-text`]}
        backgroundColor={theme[`color-${tone}-tag-background`]}
        style={styles.tag}
      />
    </TagRow>
  );
}

function LimitedTag({ ad }: { ad: FullAd }) {
  const isFree = useCanPostAdForFree(ad);
  const days = useDurationUntilNextFreePostByAd(ad) ?? 0;
  const withoutFreePost =
    days > 0 ? describeWaitForFreePost(days) : _("No free ads for this category. Pay to post now.");
  return (
    <StateTag
      text={_("Not posted")}
      hint={{ text: isFree ? _("You can post this ad for free.") : withoutFreePost }}
    />
  );
}

export function AdStateTags({ ad }: { ad: FullAd }) {
  const daysLeft = (product: AdProduct) => AdUtils.getAdStateProductHint(ad, i18n, product);
  const boost = AdUtils.isAutoBoosted(ad) && (
    <StateTag text={_("Bump Up")} tone="bump-up" hint={daysLeft(AdProduct.BTT)} />
  );
  switch (ad.virtualState) {
    case AdVirtualState.ACTIVE:
      return boost || <StateTag text={_("Active")} tone="active" />;
    case AdVirtualState.FEATURED:
      return (
        <>
          <StateTag text={_("Featured")} tone="featured" hint={daysLeft(AdProduct.FEATURED)} />
          {boost}
        </>
      );
    case AdVirtualState.ELITE:
      return (
        <>
          <TagRow hint={daysLeft(AdProduct.ELITE)}>
            <EliteBadge text={_("Elite")} style={styles.tag} />
          </TagRow>
          {boost}
        </>
      );
    case AdVirtualState.MODERATION_SOFT_REJECT:
      return (
        <StateTag
          text={_("Rejected")}
          tone="rejected"
          hint={{ text: _("You can edit the ad and try posting it again.") }}
        />
      );
    case AdVirtualState.MODERATION_HARD_REJECT:
      return (
        <StateTag
          text={_("Rejected")}
          tone="rejected"
          hint={{ text: _("Unfortunately this ad did not pass the checkup.") }}
        />
      );
    case AdVirtualState.SOLD:
      return <StateTag text={_("Sold")} />;
    case AdVirtualState.DISABLED:
      return <StateTag text={_("Disabled")} tone="disabled" />;
    case AdVirtualState.EXPIRED:
      return <StateTag text={_("Expired")} />;
    case AdVirtualState.OUTDATED:
      return (
        <StateTag
          text={_("Expired")}
          hint={{ text: _("This ad expired. If you sold it, please mark it as sold.") }}
        />
      );
    case AdVirtualState.LIMITED:
      return <LimitedTag ad={ad} />;
    case AdVirtualState.MODERATION_PENDING:
    case AdVirtualState.FEATURED_PENDING:
    case AdVirtualState.ELITE_PENDING:
      return (
        <StateTag
          text={_("Pending")}
          hint={{ text: _("This ad is being reviewed and it will be live soon.") }}
        />
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
  tag: { alignSelf: "center" },
  hint: { flexShrink: 1 },
});
