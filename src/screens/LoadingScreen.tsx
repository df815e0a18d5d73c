import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { Icon, LoadingDots, type Theme, usesNativeDriver, useThemedStyles } from "src/kit";
import { initialNavigationService } from "src/navigation";
import { appLifecycle } from "src/platform/appLifecycle";
import { Dimensions, Icons } from "src/theme";

const DELAY = 200;
const DURATION = 200;
const RISE = 100;

/** Looks like the boot splash at first; then the logo makes room for the loader, unless it has done so there. */
export default function LoadingScreen() {
  const styles = useThemedStyles(createStyles);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const timer = setTimeout(() => {
      progress.setValue(appLifecycle.hasSplashDots() ? 1 : 0);
      initialNavigationService.hideBootSplash();
      Animated.timing(progress, {
        toValue: 1,
        duration: DURATION,
        useNativeDriver: usesNativeDriver,
      }).start();
    }, DELAY);
    return () => {
      clearTimeout(timer);
      initialNavigationService.hideBootSplash({ fade: true });
    };
  }, [progress]);

  const translateY = Animated.multiply(progress, -RISE);
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [appLifecycle.splashLogoScale, 1] });
  return (
    <View style={styles.screen}>
      <Animated.View style={{ transform: [{ translateY }, { scale }] }}>
        <Icon name={Icons.SPLASH_LOGO} color="white" />
      </Animated.View>
      <Animated.View style={[styles.loader, { opacity: progress }]}>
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
