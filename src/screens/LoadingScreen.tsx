import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Icon, LoadingDots, type Theme, useThemedStyles } from "src/kit";
import { initialNavigationService } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

const DELAY = 200;
const DURATION = 200;
const RISE = 100;

/** Looks like the boot splash at first; then the logo makes room for the loader. */
export default function LoadingScreen() {
  const styles = useThemedStyles(createStyles);
  const progress = useSharedValue(0);

  useEffect(() => {
    const timer = setTimeout(() => {
      initialNavigationService.hideBootSplash();
      progress.value = withTiming(1, { duration: DURATION });
    }, DELAY);
    return () => {
      clearTimeout(timer);
      initialNavigationService.hideBootSplash({ fade: true });
    };
  }, [progress]);

  const logoStyle = useAnimatedStyle(() => ({ transform: [{ translateY: -progress.value * RISE }] }));
  const loaderStyle = useAnimatedStyle(() => ({ opacity: progress.value }));
  return (
    <View style={styles.screen}>
      <Animated.View style={logoStyle}>
        <Icon name={Icons.SPLASH_LOGO} color="white" />
      </Animated.View>
      <Animated.View style={[styles.loader, loaderStyle]}>
        <LoadingDots size={Dimensions.actionIcon / 3} />
      </Animated.View>
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    screen: {
      flex: 1,
      alignItems: "center",
      justifyContent: "center",
      backgroundColor: theme["color-bootsplash-background"],
    },
    loader: { position: "absolute" },
  });
