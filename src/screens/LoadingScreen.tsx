import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Icon, type Theme, useThemedStyles } from "src/kit";
import { initialNavigationService } from "src/navigation";
import { VectorAnimation } from "src/platform/vectorAnimation";
import { AssetImage, Dimensions, getAssetImageSource, Icons } from "src/theme";

const DELAY = 200;
const DURATION = 200;
const RISE = 100;

/** Looks like the boot splash at first; then the logo makes room for the loader. */
export default function LoadingScreen() {
  const styles = useThemedStyles(createStyles);
  const progress = useSharedValue(0);
  const loader = getAssetImageSource(AssetImage.POINTS_LOADER) as object | undefined;
  // A start that ends before needs no player.
  const [isLong, setLong] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => {
      initialNavigationService.hideBootSplash();
      setLong(true);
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
        {isLong && loader && <VectorAnimation source={loader} style={styles.animation} />}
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
    animation: { flex: 1 },
    loader: { position: "absolute", width: "100%", height: 2 * Dimensions.actionIcon },
  });
