import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { createValue } from "src/platform/signal";
import { Dimensions } from "src/theme";

/** Sheets that tell by toasts what is wrong leave this much of the screen free above themselves. */
export const HIGHEST_SHEET = Dimensions.screenHeight - 96;

/** How high the sheet at the bottom edge reaches, where there is one. */
export const toastFloor = createValue(0);

/** For a sheet at the bottom edge: toasts then stand above it, and cover neither its title nor its fields. */
export function useToastFloor() {
  const isOnTop = useIsFocused();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    toastFloor.set(isOnTop ? height : 0);
    return () => toastFloor.set(0);
  }, [isOnTop, height]);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => setHeight(layout.height);
}
