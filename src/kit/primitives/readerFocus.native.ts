import { NavigationRouteContext } from "@react-navigation/native";
import { type Ref, type RefObject, useCallback, useContext } from "react";
import {
  AccessibilityInfo,
  type GestureResponderEvent,
  Platform,
  type Text,
  TextInput,
  type View,
} from "react-native";

type Press = (event: GestureResponderEvent) => void;
type Control = RefObject<View | null>;

const titles = new Map<string, Text>();
/** The controls that were pressed on each screen, the last one first. */
const pressed = new Map<string, readonly Control[]>();

/** Remembers who was pressed: there a screen reader goes on when the screen comes back. */
export function useNotedPress(control: Control, onPress: Press | null | undefined) {
  const screen = useContext(NavigationRouteContext)?.key;
  return (
    onPress &&
    ((event: GestureResponderEvent) => {
      if (screen) {
        const others = pressed.get(screen)?.filter((other) => other !== control && other.current) ?? [];
        pressed.set(screen, [control, ...others]);
      }
      onPress(event);
    })
  );
}

/** Marks a text as the title of its screen. */
export function useTitleMark(): Ref<Text> | undefined {
  const screen = useContext(NavigationRouteContext)?.key;
  return useCallback(
    (title: Text | null) => {
      if (screen && title) {
        titles.set(screen, title);
        return () => void titles.delete(screen);
      }
    },
    [screen],
  );
}

/**
 * Leads the screen reader to the control that opened what lay above this screen. Android doesn't name a new screen, so there its
 * title comes first.
 */
export function goOnReading(screen: string): void {
  const opener = pressed.get(screen)?.find((control) => control.current)?.current;
  const place = opener ?? (Platform.OS === "android" ? titles.get(screen) : undefined);
  if (place && !TextInput.State.currentlyFocusedInput()) {
    AccessibilityInfo.sendAccessibilityEvent(place, "focus");
  }
}
