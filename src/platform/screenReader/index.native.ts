import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";
import { createValue } from "../signal";
import type { UseIsScreenReaderOn } from "./types.ts";

export type * from "./types.ts";

const isOn = createValue(false);
AccessibilityInfo.addEventListener("screenReaderChanged", isOn.set);
void AccessibilityInfo.isScreenReaderEnabled().then(isOn.set);

export const useIsScreenReaderOn: UseIsScreenReaderOn = () => useSyncExternalStore(isOn.subscribe, isOn.get);
