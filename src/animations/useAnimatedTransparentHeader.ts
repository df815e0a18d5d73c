import { useMemo, useState } from "react";
import { useColorScheme } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import type { AnimatedIconStyle } from "src/generic/menus";
import { useBarStyle } from "src/generic/screen";
import { Icon, useTheme } from "src/kit";
import type { StatusBarStyle } from "src/platform/statusBar";
import { ColorScheme } from "src/theme";

const AnimatedIcon = Animated.createAnimatedComponent(Icon);

interface TransparentHeaderOptions {
  shadow?: boolean;
  /** The status bar also follows the colour scheme while the header is transparent. */
  defaultStatusBar?: boolean;
}

const DEFAULT_OPTIONS: TransparentHeaderOptions = { shadow: true };

const barStyleOf = (scheme: string | null | undefined): StatusBarStyle =>
  scheme === ColorScheme.DARK ? "light-content" : "dark-content";

/** Turns a header that floats over a picture into an opaque bar while the picture scrolls away. */
export function useAnimatedTransparentHeader(
  elementHeight: number,
  { shadow = false, defaultStatusBar = false }: TransparentHeaderOptions = DEFAULT_OPTIONS,
) {
  const { grey_00: background, grey_06: iconColor, white } = useTheme();
  const progress = useSharedValue(0);
  const scrollValue = useSharedValue(0);
  const scrolledBar = barStyleOf(useColorScheme());
  const restingBar = defaultStatusBar ? scrolledBar : "light-content";
  const [isScrolled, setScrolled] = useState(false);
  useBarStyle(isScrolled ? scrolledBar : restingBar);

  const scrollHandler = useAnimatedScrollHandler(
    ({ contentOffset }) => {
      progress.value = Math.min(contentOffset.y, elementHeight) / elementHeight;
      scrollValue.value = contentOffset.y;
    },
    [elementHeight],
  );

  const headerAnimatedStyles = useAnimatedStyle(() => {
    const backgroundColor = interpolateColor(progress.value, [0, 1], [`${background}00`, background]);
    if (!shadow) {
      return { backgroundColor };
    }
    return {
      backgroundColor,
      shadowOpacity: interpolate(progress.value, [0, 1], [0, 0.33], Extrapolation.CLAMP),
      shadowRadius: 4.65,
      shadowColor: interpolateColor(progress.value, [0, 1], ["#00000000", "#000000"]),
      elevation: 8,
    };
  }, [background, shadow]);
  const iconColorStyle = useAnimatedStyle(
    () => ({ color: interpolateColor(progress.value, [0, 0.8], [white, iconColor]) }),
    [white, iconColor],
  );
  const iconStyle = useMemo(
    (): AnimatedIconStyle => ({ AnimatedIcon, style: iconColorStyle }),
    [iconColorStyle],
  );
  const titleStyle = useAnimatedStyle(() => ({ opacity: progress.value }));

  useAnimatedReaction(
    () => progress.value > 0.5,
    (isPastHalf, wasPastHalf) => {
      if (isPastHalf !== wasPastHalf) {
        scheduleOnRN(setScrolled, isPastHalf);
      }
    },
  );

  return { scrollHandler, headerAnimatedStyles, iconStyle, titleStyle, scrollValue };
}
