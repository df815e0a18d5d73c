import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useIsFeaturedBadgeVisible } from "src/api/settings";
import { _, addTestID } from "src/core";
import type { Ad } from "src/domain";
import { Text, Touchable } from "src/kit";
import { useNavigateToPackagesExample } from "src/navigation";
import { commonStyles, Dimensions, Icons, isSmallDevice } from "src/theme";
import {
  createScreenTrackingEvent,
  EventName,
  PageType,
  transformAdForTracking,
  useTrackEvent,
} from "src/tracking";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";

const EXAMPLE_EVENT = createScreenTrackingEvent(
  PageType.SELL_FASTER,
  EventName.PACKAGES_PREVIEW_EXAMPLE_CLICK,
);

interface FeatureAdProps {
  ad: Ad;
  title?: string;
  hint?: string;
}

function SeeExampleBanner({
  ad,
  title,
  hint,
  seeExampleAction,
}: FeatureAdProps & { seeExampleAction: () => void }) {
  const track = useTrackEvent(EXAMPLE_EVENT);
  const seeExample = () => {
    seeExampleAction();
    track({ ...transformAdForTracking(ad), value: ad.product });
  };
  return (
    <View style={styles.banner}>
      <View style={styles.row}>
        <Text category="h6" role="heading" style={textStyles.filling}>
          {title}
        </Text>
        <Touchable
          {...addTestID("goToSeeExample")}
          hitSlop={Dimensions.secondarySpacing}
          onPress={seeExample}
        >
          <Text category="s2" style={commonStyles.textUnderlined}>
            {_("See example")}
          </Text>
        </Touchable>
      </View>
      <View style={styles.row}>
        <SquareIcon name={Icons.CHECKMARK_OUTLINE} color="grey_05" />
        <Text category="p2" style={textStyles.filling}>
          {hint}
        </Text>
      </View>
    </View>
  );
}

/** Says what featuring does for an ad. */
export const FeatureAd = memo(function FeatureAd({ ad, title = _("Feature Ad"), hint }: FeatureAdProps) {
  const usualHint = useIsFeaturedBadgeVisible()
    ? _('Get noticed with "FEATURED" tag in a top position')
    : _("Your ad in top position");
  const seeExample = useNavigateToPackagesExample();
  return <SeeExampleBanner ad={ad} title={title} hint={hint ?? usualHint} seeExampleAction={seeExample} />;
});

const { primarySpacing, ternarySpacing } = Dimensions;

const styles = StyleSheet.create({
  banner: {
    gap: ternarySpacing,
    paddingHorizontal: primarySpacing,
    paddingVertical: isSmallDevice() ? ternarySpacing : primarySpacing,
  },
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
});
