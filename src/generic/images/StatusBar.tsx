import { useTheme } from "src/kit";
import { StatusBar as DeviceStatusBar, type StatusBarProps } from "src/platform/statusBar";
import { useColorSchemeSelect } from "src/theme";

/** The device's status bar in the colours of the scheme; what the caller gives wins. */
export function StatusBar(props: StatusBarProps) {
  const theme = useTheme();
  const barStyle = useColorSchemeSelect({ light: "dark-content", dark: "light-content" } as const);
  return (
    <DeviceStatusBar barStyle={barStyle} backgroundColor={theme["background-basic-color-1"]} {...props} />
  );
}
