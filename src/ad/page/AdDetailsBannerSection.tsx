import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, withTiming } from "react-native-reanimated";
import { addTestID } from "src/core";
import { AdDetailsBanner, BannerPlaceholder, DFPPosition } from "src/dfp";
import { AdUtils } from "src/domain";
import { useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import type { AdProps } from "./adProps";

interface SlotProps extends AdProps {
  position: DFPPosition;
  /** Keeps the owner's banners apart from a buyer's. */
  type?: "owner";
}

const { sectionSpacing, primarySpacing } = Dimensions;
const FIXED_HEIGHT = 100 + 2 * sectionSpacing;

/** The height of the banner on show; 0 without one. */
function useBannerHeight() {
  const [height, setHeight] = useState(0);
  const onSizeChange = useCallback(
    (size: { height: number }) => setHeight((last) => size.height || last),
    [],
  );
  const onAdFailedToLoad = useCallback(() => setHeight(0), []);
  return { height, listeners: { onSizeChange, onAdFailedToLoad } };
}

/** Keeps its height whatever happens, so that nothing below it jumps. */
function FixedSizeBanner(slot: SlotProps) {
  const theme = useTheme();
  const { height, listeners } = useBannerHeight();
  return (
    <View {...addTestID(`ad-details-dpv-${slot.position}`)} style={styles.fixed}>
      <View style={[styles.fixed, styles.ruled, { borderTopColor: theme.grey_02 }]}>
        {AdUtils.isFullAd(slot.ad) && (
          <AdDetailsBanner {...slot} {...listeners} style={{ height: height || FIXED_HEIGHT }} />
        )}
      </View>
      {height === 0 && <BannerPlaceholder level="3" />}
    </View>
  );
}

/** Takes no room until a banner has loaded. */
function AnimatedBanner(slot: SlotProps) {
  const theme = useTheme();
  const { height, listeners } = useBannerHeight();
  const opening = useAnimatedStyle(
    () => ({ height: withTiming(height && height + 2 * sectionSpacing, { easing: Easing.elastic(0) }) }),
    [height],
  );
  const bannerHeight = slot.position === DFPPosition.MIDDLE ? Dimensions.detailsMiddleBannerHight : undefined;
  return (
    <View {...addTestID(`ad-details-dpv-${slot.position}`)}>
      {height > 0 && <View style={[styles.ruled, { borderTopColor: theme.grey_02 }]} />}
      <Animated.View style={[styles.clipped, opening]}>
        <AdDetailsBanner
          {...slot}
          {...listeners}
          style={bannerHeight ? { height: bannerHeight } : undefined}
        />
      </Animated.View>
    </View>
  );
}

/** A place for a display ad. */
export function AdDetailsBannerSection(slot: SlotProps) {
  if (slot.position === DFPPosition.TOP) {
    return <FixedSizeBanner {...slot} />;
  }
  return AdUtils.isFullAd(slot.ad) ? <AnimatedBanner {...slot} /> : null;
}

const styles = StyleSheet.create({
  fixed: { height: FIXED_HEIGHT, justifyContent: "center", overflow: "hidden" },
  ruled: { marginHorizontal: primarySpacing, borderTopWidth: 1, alignItems: "center" },
  clipped: { height: 0, alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
