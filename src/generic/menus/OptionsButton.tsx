import { memo } from "react";
import { _ } from "src/core";
import { useTheme } from "src/kit";
import { alerts } from "src/platform/alerts";
import { Dimensions, type IconName, Icons } from "src/theme";
import { TouchableIcon, type TouchableIconProps } from "./TouchableIcon";

interface OptionsButtonProps extends Omit<TouchableIconProps, "onPress" | "name"> {
  /** In place of the dots. */
  name?: IconName;
  options: readonly string[];
  destructiveButtonIndex?: number;
  cancelButtonIndex?: number;
  title?: string;
  /** Called with the index of the chosen option, that of the cancel option included. */
  callback: (index: number) => void;
  /** Called as the options open. */
  onPress?: () => void;
}

/** The dots that open a list of actions. */
export const OptionsButton = memo(function OptionsButton({
  options,
  destructiveButtonIndex,
  cancelButtonIndex,
  title,
  callback,
  onPress,
  testID = "optionsButton",
  ...icon
}: OptionsButtonProps) {
  const theme = useTheme();
  const openOptions = () => {
    alerts.showActionSheet({ title, options, destructiveButtonIndex, cancelButtonIndex }, (index) => {
      if (index !== undefined) {
        callback(index);
      }
    });
    onPress?.();
  };
  return (
    <TouchableIcon
      accessibilityLabel={_("More options")}
      name={Icons.MORE_VERTICAL_OUTLINE}
      width={Dimensions.iconSecondary}
      height={Dimensions.iconSecondary}
      fill={theme["color-basic-default"]}
      testID={testID}
      {...icon}
      onPress={openOptions}
    />
  );
});
