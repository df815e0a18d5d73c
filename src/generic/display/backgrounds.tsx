import type { ReactNode } from "react";
import {
  type ColorValue,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import Animated, { type AnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { createDrawing, Layout, type LayoutProps, useTheme } from "src/kit";
import { Dimensions, Shadows } from "src/theme";

const CAP_HEIGHT = 30;

const createCap = (centre: number) =>
  createDrawing(
    `<svg viewBox="0 0 2 1" preserveAspectRatio="none"><ellipse cx="1" cy="${centre}" rx="1" ry="1"/></svg>`,
  );
const Dome = createCap(1);
const Bowl = createCap(0);

interface CurvedViewProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The side that bulges; without one the view is flat. */
  position?: "top" | "bottom";
}

export function CurvedView({ children, style, position }: CurvedViewProps) {
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};
  const cap = {
    width: Dimensions.screenWidth,
    height: CAP_HEIGHT,
    fill: typeof backgroundColor === "string" ? backgroundColor : "transparent",
  };
  return (
    <>
      {position === "top" && <Dome {...cap} />}
      <View style={[styles.curved, style]}>{children}</View>
      {position === "bottom" && <Bowl {...cap} />}
    </>
  );
}

interface TransluscentHeaderProps {
  children?: ReactNode;
  styles?: StyleProp<ViewStyle>;
  /** Win over `styles`. */
  animatedStyles?: StyleProp<AnimatedStyle<ViewStyle>>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A row of actions over the top of a screen whose content begins at the window's edge. */
export function TransluscentHeader({
  children,
  styles: ownStyles,
  animatedStyles,
  onLayout,
}: TransluscentHeaderProps) {
  const { top } = useSafeAreaInsets();
  const paddingTop = top + Dimensions.secondarySpacing;
  return (
    <Animated.View onLayout={onLayout} style={[styles.header, { paddingTop }, ownStyles, animatedStyles]}>
      {children}
    </Animated.View>
  );
}

/** Keeps the place of the device's status bar, in a colour of its own. */
export function StatusBarPlaceholder({ backgroundColor }: { backgroundColor?: ColorValue }) {
  const theme = useTheme();
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={{
        height: top,
        zIndex: 2,
        backgroundColor: backgroundColor ?? theme["background-basic-color-1"],
      }}
    />
  );
}

interface BottomShadowContainerProps extends LayoutProps {
  shadowHeight: number;
}

/** Casts a shadow on what lies below it, and on nothing else. */
export function BottomShadowContainer({ shadowHeight, style, ...layout }: BottomShadowContainerProps) {
  return (
    <View style={[styles.clip, { paddingBottom: shadowHeight }]}>
      <Layout {...layout} style={[styles.shadow, style]} />
    </View>
  );
}

const styles = StyleSheet.create({
  curved: { justifyContent: "center" },
  header: {
    position: "absolute",
    top: 0,
    start: 0,
    end: 0,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    zIndex: 2,
  },
  clip: { overflow: "hidden" },
  shadow: { boxShadow: Shadows.container },
});
