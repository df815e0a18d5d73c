import type { ReactElement, ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { EMPTY_ARRAY } from "src/core";
import { useTheme } from "src/kit";
import { SafeAreaView } from "src/platform/safeArea";
import { Dimensions } from "src/theme";
import { BOTTOM_EDGE, type SafeAreaViewEdge } from "./constants";

/** Selects the background, from the plainest to the most set off. */
export type BackgroundLevel = "1" | "2" | "3" | "4" | "5";

export interface ScreenProps {
  children?: ReactNode;
  header?: ReactElement;
  /** Without it, the bottom edge under a header and none otherwise: the header keeps the top clear itself. */
  edges?: readonly SafeAreaViewEdge[];
  level?: BackgroundLevel;
  style?: StyleProp<ViewStyle>;
}

/** The frame of every screen. */
export function Screen({ children, header, edges, level = "1", style }: ScreenProps) {
  const theme = useTheme();
  const clearEdges = edges ?? (header ? BOTTOM_EDGE : EMPTY_ARRAY);
  const frameStyle = [styles.screen, { backgroundColor: theme[`background-basic-color-${level}`] }, style];
  if (clearEdges.length === 0) {
    return (
      <View style={frameStyle}>
        {header}
        {children}
      </View>
    );
  }
  return (
    <SafeAreaView edges={clearEdges} style={frameStyle}>
      {header}
      {children}
    </SafeAreaView>
  );
}

const swallowPress = () => true;

/** The frame of a bottom tab's root. Presses meant for the sell button, which rises into it, reach nothing beneath. */
export function BottomTabScreen({ children, ...props }: ScreenProps) {
  return (
    <Screen {...props}>
      {children}
      <View style={styles.coverSellButton} onStartShouldSetResponder={swallowPress} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  coverSellButton: {
    position: "absolute",
    bottom: 0,
    alignSelf: "center",
    width: 2 * Dimensions.iconPrimary,
    height: Dimensions.iconPrimary,
  },
});
