import type { ReactNode } from "react";
import { type GestureResponderEvent, Platform, StyleSheet, View } from "react-native";
import { touch } from "./touch";

/** Further than a tap strays. */
const SWIPE = 10;
let touchedAt = 0;

function noteTouch({ nativeEvent }: GestureResponderEvent): boolean {
  touchedAt = nativeEvent.pageX;
  return false;
}

function noteSwipe({ nativeEvent }: GestureResponderEvent): boolean {
  touch.isMisled ||= Math.abs(nativeEvent.pageX - touchedAt) > SWIPE;
  return false;
}

/** A busy Android phone would press what lies under a quick swipe before it has heard that the page turns. */
const swipes =
  Platform.OS === "android"
    ? { onStartShouldSetResponderCapture: noteTouch, onMoveShouldSetResponderCapture: noteSwipe }
    : {};

export const TurnedPage = ({ children }: { children: ReactNode }) => (
  <View style={styles.page} {...swipes}>
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
