import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { FavoriteIcon } from "src/ad/favorites";
import { addTestID } from "src/core";
import { AdUtils } from "src/domain";
import { Subject, Touchable, useThemedStyles } from "src/kit";
import { Dimensions, useIsNarrow } from "src/theme";
import { CoverPhoto } from "../elements/CoverPhoto";
import { EliteBadge, FeaturedBadge } from "../elements/productBadges";
import { createFrameStyles, HEART_SIZE, PRESSED_OPACITY } from "../frameStyles";
import type { WithAd } from "../types";

interface ContainerProps extends WithAd {
  onPress: () => void;
  /** Between two rows. */
  rowGap: number;
  children: ReactNode;
  /** Stands at the foot of the rows. */
  button?: ReactNode;
}

/** The photo beside the rows. Other controls lie over the card's touch area, never inside it. */
export function HorizontalCardListContainer({
  ad,
  style,
  onPress,
  rowGap,
  children,
  button,
}: ContainerProps) {
  const frame = useThemedStyles(createFrameStyles);
  const photoWidth = useIsNarrow() ? 102 : 128;
  return (
    <View style={[frame.frame, style]} {...addTestID("adListItem")}>
      <Touchable focusInside activeOpacity={PRESSED_OPACITY} onPress={onPress} style={styles.touchArea}>
        <View style={{ width: photoWidth }}>
          {AdUtils.isEliteAd(ad) && <EliteBadge />}
          <CoverPhoto photo={ad.coverPhoto} />
          {AdUtils.isFeaturedAd(ad) && <FeaturedBadge style={frame.overPhoto} />}
        </View>
        <View style={[styles.body, { rowGap }]}>{children}</View>
      </Touchable>
      <Subject value={ad.title}>
        {button && <View style={[styles.button, { start: photoWidth }]}>{button}</View>}
        <FavoriteIcon ad={ad} width={HEART_SIZE} height={HEART_SIZE} containerStyle={frame.heart} />
      </Subject>
    </View>
  );
}

const styles = StyleSheet.create({
  touchArea: { flex: 1, flexDirection: "row" },
  button: { position: "absolute", end: 0, bottom: 0, padding: Dimensions.ternarySpacing },
  body: { flex: 1, padding: Dimensions.ternarySpacing },
});
