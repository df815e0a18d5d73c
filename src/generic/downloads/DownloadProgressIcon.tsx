import { ActivityIndicator, type ColorValue, View } from "react-native";
import { _, DownloadStatus } from "src/core";
import { Icon, type IconProps } from "src/kit";
import { type IconName, Icons } from "src/theme";

interface DownloadProgressIconProps extends Omit<IconProps, "name" | "width" | "height" | "fill"> {
  fileExists?: boolean;
  status?: DownloadStatus;
  /** Shown whatever the state, except while the download runs. */
  iconName?: IconName;
  fill?: ColorValue;
  width?: number;
  height?: number;
}

export function DownloadProgressIcon({ fileExists, status, iconName, ...icon }: DownloadProgressIconProps) {
  const isDone = fileExists || status === DownloadStatus.SUCCESS;
  if (isDone || status !== DownloadStatus.DOWNLOADING) {
    return <Icon {...icon} name={iconName ?? (isDone ? Icons.CHECKMARK_SQUARE : Icons.DOWNLOAD)} />;
  }
  const { fill, width, height, style, testID } = icon;
  return (
    <View testID={testID} style={[{ width, height }, style]}>
      <ActivityIndicator
        aria-label={_("Loading")}
        color={fill}
        size={typeof width === "number" ? width : "small"}
      />
    </View>
  );
}
