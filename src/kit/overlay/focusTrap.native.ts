import type { RefObject } from "react";
import type { View } from "react-native";

/** Phones keep the focus inside a modal by themselves. */
export const useFocusTrap = (_ref: RefObject<View | null>, _startsAtView?: boolean): void => undefined;
