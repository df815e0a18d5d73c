import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { TouchableIcon, type TouchableIconProps } from "src/generic";
import { useAdDetailsBackAction } from "src/listing";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

/** Leaves an ad's page in the way that its route asks for, as the device's back button then does too. */
export function BackIcon({ style }: { style: TouchableIconProps["iconStyle"] }) {
  const { backAction } = useRouteParams(
    MainRoutes.AD_DETAILS_SEARCH,
    MainRoutes.AD_DETAILS_DEEPLINKING,
    MainRoutes.AD_DETAILS_OWNER_VIEW,
    MainRoutes.PREVIEW_AD,
  );
  const leave = useAdDetailsBackAction(backAction);
  useBackButtonHandler(leave);
  return (
    <TouchableIcon
      testID="headerBackButton"
      accessibilityLabel={_("Back")}
      name={Icons.ARROW_LEFT}
      width={Dimensions.iconPrimary}
      height={Dimensions.iconPrimary}
      iconStyle={style}
      onPress={leave}
    />
  );
}
