import type { ReactNode } from "react";
import { Dimensions, Platform, StyleSheet, View, type ViewProps } from "react-native";
import {
  initialWindowMetrics,
  SafeAreaProvider as ToolkitProvider,
  SafeAreaView as ToolkitView,
  useSafeAreaInsets,
} from "react-native-safe-area-context";

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Without metrics, nothing would be drawn and no link followed until the phone has laid out its window. Then it tells the right ones,
 * which it may not know before.
 */
export function SafeAreaProvider({ children }: { children: ReactNode }) {
  const metrics = initialWindowMetrics ?? {
    frame: { x: 0, y: 0, ...Dimensions.get("window") },
    insets: noInsets,
  };
  return <ToolkitProvider initialMetrics={metrics}>{children}</ToolkitProvider>;
}

const paddings = {
  top: ["paddingTop", "paddingVertical"],
  right: ["paddingRight", "paddingHorizontal"],
  bottom: ["paddingBottom", "paddingVertical"],
  left: ["paddingLeft", "paddingHorizontal"],
} as const;
type Edge = keyof typeof paddings;
const everyEdge = Object.keys(paddings) as Edge[];

function PaddedView({ edges = everyEdge, style, ...props }: ViewProps & { edges?: readonly Edge[] }) {
  const insets = useSafeAreaInsets();
  const own = StyleSheet.flatten(style) ?? {};
  const padded = edges.map((edge) => {
    const [side, axis] = paddings[edge];
    return [side, insets[edge] + Number(own[side] ?? own[axis] ?? own.padding ?? 0)];
  });
  return <View {...props} style={[style, Object.fromEntries(padded)]} />;
}

/** Keeps its content clear of the device's own areas. Android's own view learns of them only after it has been drawn. */
export const SafeAreaView = Platform.OS === "android" ? PaddedView : ToolkitView;
