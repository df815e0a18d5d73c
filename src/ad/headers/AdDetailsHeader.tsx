import { StyleSheet, View, type ViewProps } from "react-native";
import Animated from "react-native-reanimated";
import type { useAnimatedTransparentHeader } from "src/animations";
import { useFresh } from "src/api/fresh";
import { Resource } from "src/core";
import { type Ad, AdUtils } from "src/domain";
import { TransluscentHeader } from "src/generic";
import { Text } from "src/kit";
import { useAdPrice } from "src/listing";
import { Dimensions } from "src/theme";
import { IN_AD_BODY } from "../constants";
import { FavoriteIcon } from "../favorites";
import { ShareAdButton } from "../share";
import { BackIcon } from "./BackIcon";
import { EditAdButton } from "./EditAdButton";

type Animation = ReturnType<typeof useAnimatedTransparentHeader>;

interface PreviewAdHeaderProps {
  animatedStyles: Animation["headerAnimatedStyles"];
  iconStyle: Animation["iconStyle"];
}

interface AdDetailsHeaderProps extends PreviewAdHeaderProps {
  ad: Ad | null;
  titleStyle: Animation["titleStyle"];
}

const TitleAndPrice = ({ ad }: { ad: Ad }) => (
  <>
    <Text category="s1" numberOfLines={1}>
      {ad.title}
    </Text>
    <Text category="p1" numberOfLines={1}>
      {useAdPrice(ad, "\u00a0")}
    </Text>
  </>
);

type AdHeaderBarProps = AdDetailsHeaderProps & Pick<ViewProps, "children" | "onLayout">;

/** Floats over the photos and turns into a bar with the title as they scroll away. Its children are its actions. */
export const AdHeaderBar = ({
  ad,
  animatedStyles,
  titleStyle,
  iconStyle,
  onLayout,
  children,
}: AdHeaderBarProps) => (
  <TransluscentHeader styles={styles.bar} animatedStyles={animatedStyles} onLayout={onLayout}>
    <BackIcon style={iconStyle} />
    {/* The page says the same, so a screen reader skips it here. */}
    <Animated.View aria-hidden style={[styles.title, titleStyle]}>
      {ad && <TitleAndPrice ad={ad} />}
    </Animated.View>
    <View style={styles.actions}>{children}</View>
  </TransluscentHeader>
);

export function AdDetailsHeader({ ad, iconStyle, ...bar }: AdDetailsHeaderProps) {
  useFresh(Resource.FAVORITES);
  return (
    <AdHeaderBar {...bar} ad={ad} iconStyle={iconStyle}>
      {AdUtils.isFullAd(ad) && (
        <>
          <FavoriteIcon ad={ad} emptyIconStyle={iconStyle} trackingParameters={IN_AD_BODY} />
          <EditAdButton ad={ad} iconStyle={iconStyle} />
          <ShareAdButton ad={ad} iconStyle={iconStyle} pageParams={IN_AD_BODY} />
        </>
      )}
    </AdHeaderBar>
  );
}

export const PreviewAdHeader = ({ animatedStyles, iconStyle }: PreviewAdHeaderProps) => (
  <TransluscentHeader styles={styles.bar} animatedStyles={animatedStyles}>
    <BackIcon style={iconStyle} />
    <View style={styles.title} />
  </TransluscentHeader>
);

const styles = StyleSheet.create({
  bar: {
    gap: Dimensions.primarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
    paddingBottom: Dimensions.ternarySpacing,
  },
  title: { flex: 1, minHeight: 44, justifyContent: "center" },
  actions: { flexDirection: "row", alignItems: "center", gap: Dimensions.sectionSpacing },
});
