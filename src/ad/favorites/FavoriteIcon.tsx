import { memo } from "react";
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { _, ToggleStatus } from "src/core";
import type { Ad } from "src/domain";
import { TouchableIcon, type TouchableIconProps } from "src/generic/menus";
import { useTheme } from "src/kit";
import { useAuthProtectedCallback } from "src/login";
import { useCanActiveUserEditAd } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { EventName, type EventParameters, trackAdEvent } from "src/tracking";
import { useFavorite } from "./hooks";

interface FavoriteIconProps extends Pick<TouchableIconProps, "width" | "height" | "style"> {
  ad: Ad;
  containerStyle?: StyleProp<ViewStyle>;
  emptyColor?: ColorValue;
  /** Paints the empty heart in place of `emptyColor`; may be animated. */
  emptyIconStyle?: TouchableIconProps["iconStyle"];
  fillColor?: ColorValue;
  trackingParameters?: EventParameters;
}

/** The heart that saves an ad. Those who look after the ad get none. */
export const FavoriteIcon = memo(function FavoriteIcon({
  ad,
  containerStyle,
  emptyColor,
  emptyIconStyle,
  fillColor,
  trackingParameters,
  ...icon
}: FavoriteIconProps) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const canEdit = useCanActiveUserEditAd(ad);
  const [isFavorite, toggle] = useFavorite(ad);
  const onPress = useAuthProtectedCallback(() => {
    toggle();
    const value = isFavorite ? ToggleStatus.OFF : ToggleStatus.ON;
    const parameters = { ...trackingParameters, name: "favorite-toggle", value };
    dispatch(trackAdEvent({ event: EventName.AD_FAVORITE_TOGGLE, parameters }, ad));
  });
  if (canEdit) {
    return null;
  }
  const empty = emptyIconStyle
    ? { iconStyle: emptyIconStyle }
    : { fill: emptyColor ?? theme["color-basic-default"] };
  return (
    <View style={[styles.container, containerStyle]}>
      <TouchableIcon
        testID="favoritesIcon"
        accessibilityLabel={isFavorite ? _("Remove from favorites") : _("Add to favorites")}
        name={isFavorite ? Icons.HEART : Icons.HEART_OUTLINE}
        width={Dimensions.iconSecondary}
        height={Dimensions.iconSecondary}
        onPress={onPress}
        {...(isFavorite ? { fill: fillColor ?? theme["color-favorite-filled"] } : empty)}
        {...icon}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  container: {
    width: Dimensions.iconPrimary,
    height: Dimensions.iconPrimary,
    borderRadius: Dimensions.iconPrimary,
    alignItems: "center",
    justifyContent: "center",
  },
});
