import { View } from "react-native";
import { _ } from "src/core";
import { Icon, pictureProps, useTheme } from "src/kit";
import { Icons } from "src/theme";

interface SeenStatusProps {
  isSeen?: boolean;
  isReceived?: boolean;
  isPending?: boolean;
  hasFailed?: boolean;
}

function describe({ isSeen, isReceived, isPending, hasFailed }: SeenStatusProps) {
  if (hasFailed) {
    return { icon: Icons.ALERT_CIRCLE_OUTLINE, label: _("Failed to send") };
  }
  if (isSeen || isReceived) {
    return { icon: Icons.DONE_ALL_OUTLINE, label: isSeen ? _("Seen") : _("Received") };
  }
  return isPending
    ? { icon: Icons.CLOCK_OUTLINE, label: _("Sending") }
    : { icon: Icons.CHECKMARK_OUTLINE, label: _("Sent") };
}

/** How far one of the user's own messages has come. */
export function SeenStatus(status: SeenStatusProps) {
  const theme = useTheme();
  const { icon, label } = describe(status);
  const fill = status.hasFailed
    ? theme["color-danger-default"]
    : status.isSeen
      ? theme.teal_06
      : theme.grey_04;
  return (
    <View {...pictureProps(label)}>
      <Icon name={icon} width={14} height={14} fill={fill} />
    </View>
  );
}
