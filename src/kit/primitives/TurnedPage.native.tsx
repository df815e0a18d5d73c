import type { ReactNode } from "react";
import { type GestureResponderEvent, Platform, StyleSheet, View } from "react-native";

/** Further than a tap strays. */
const SWIPE = 10;
let touchedAt = 0;

function noteTouch({ nativeEvent }: GestureResponderEvent): boolean {
  touchedAt = nativeEvent.pageX;
  return false;
}

const isSwipe = ({ nativeEvent }: GestureResponderEvent) => Math.abs(nativeEvent.pageX - touchedAt) > SWIPE;

/** A busy Android phone would press what lies under a quick swipe before it has heard that the page turns. */
const swipes =
  Platform.OS === "android"
    ? { onStartShouldSetResponderCapture: noteTouch, onMoveShouldSetResponderCapture: isSwipe }
    : {};

export const TurnedPage = ({ children }: { children: ReactNode }) => (
  <View style={styles.page} {...swipes}>
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
