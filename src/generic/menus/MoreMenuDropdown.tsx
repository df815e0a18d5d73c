import type { ReactNode } from "react";
import { _, addTestID } from "src/core";
import { Popover, type PopoverProps, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { TouchableIcon } from "./TouchableIcon";

interface MoreMenuDropdownProps extends Pick<PopoverProps, "placement"> {
  children?: ReactNode;
  icon?: IconName;
  visible: boolean;
  /** Flips `visible`, which belongs to the caller. */
  onVisibilityChanged: () => void;
}

/** A menu that opens at its icon. */
export function MoreMenuDropdown({
  children,
  icon = Icons.MORE_VERTICAL_OUTLINE,
  placement = "bottom",
  visible,
  onVisibilityChanged,
}: MoreMenuDropdownProps) {
  const theme = useTheme();
  return (
    <Popover
      {...addTestID("popover")}
      accessibilityLabel={_("More options")}
      visible={visible}
      placement={placement}
      onBackdropPress={onVisibilityChanged}
      anchor={() => (
        <TouchableIcon
          accessibilityLabel={_("More options")}
          name={icon}
          width={Dimensions.iconPrimary}
          height={Dimensions.iconPrimary}
          fill={theme["color-basic-default"]}
          testID="menuMoreTrigger"
          onPress={onVisibilityChanged}
        />
      )}
    >
      {children}
    </Popover>
  );
}
