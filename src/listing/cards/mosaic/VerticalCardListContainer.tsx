import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { FavoriteIcon } from "src/ad/favorites";
import { _, addTestID } from "src/core";
import { Subject, Text, Touchable, useTheme, useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { CoverPhoto } from "../elements/CoverPhoto";
import { createFrameStyles, HEART_SIZE, PRESSED_OPACITY } from "../frameStyles";
import type { CardHeader, Styled, WithAd } from "../types";

const PICTURE_HEIGHT = 106;
const NEW_STRIP_HEIGHT = 22;

/** Marks an ad that came after the user last looked at a saved search. */
export function NewAdBanner({ style }: Styled) {
  const theme = useTheme();
  const height = useAdjustedSize(NEW_STRIP_HEIGHT);
  return (
    <View style={[styles.newStrip, { height, backgroundColor: theme.yellow_04 }, style]}>
      <Text category="c2" style={[styles.newText, { color: theme.grey_06_light }]}>
        {_("New")}
      </Text>
    </View>
  );
}

interface ContainerProps extends WithAd {
  Header?: CardHeader;
  onPress?: () => void;
  bodyStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function VerticalCardListContainer({
  ad,
  Header,
  style,
  onPress,
  bodyStyle,
  children,
}: ContainerProps) {
  const frame = useThemedStyles(createFrameStyles);
  const picture = (
    <View style={styles.picture}>
      <CoverPhoto photo={ad.coverPhoto} />
      {ad.isNewForSavedSearch && <NewAdBanner />}
    </View>
  );
  return (
    <View style={[frame.frame, style]} {...addTestID("adListItem")}>
      <Touchable focusInside activeOpacity={PRESSED_OPACITY} onPress={onPress}>
        {Header ? <Header ad={ad}>{picture}</Header> : picture}
        <View style={[styles.body, bodyStyle]}>{children}</View>
      </Touchable>
      <Subject value={ad.title}>
        <FavoriteIcon
          ad={ad}
          width={HEART_SIZE}
          height={HEART_SIZE}
          containerStyle={[frame.heart, styles.heart]}
        />
      </Subject>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { height: PICTURE_HEIGHT },
  body: { margin: Dimensions.ternarySpacing },
  heart: { marginTop: PICTURE_HEIGHT },
  newStrip: { alignItems: "center", justifyContent: "center" },
  newText: { fontSize: 10, textTransform: "uppercase" },
});
