import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { type Ad, AdUtils } from "src/domain";
import { TouchableIcon, type TouchableIconProps } from "src/generic/menus";
import { useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import type { EventParameters } from "src/tracking/types";
import { shareAd } from "../actions";

interface ShareAdButtonProps
  extends Pick<TouchableIconProps, "fill" | "width" | "height" | "style" | "iconStyle"> {
  ad: Ad;
  pageParams?: EventParameters;
}

export function ShareAdButton({ ad, pageParams, ...icon }: ShareAdButtonProps) {
  const dispatch = useDispatch();
  const { white } = useTheme();
  return AdUtils.isActiveAd(ad) ? (
    <TouchableIcon
      testID="shareIcon"
      accessibilityLabel={_("Share")}
      name={Icons.SHARE_OUTLINE}
      width={Dimensions.iconSecondary}
      height={Dimensions.iconSecondary}
      fill={icon.iconStyle ? undefined : white}
      onPress={() => dispatch(shareAd(ad, pageParams))}
      {...icon}
    />
  ) : null;
}
