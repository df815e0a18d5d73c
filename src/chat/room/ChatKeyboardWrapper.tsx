import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BOTTOM_EDGE, Screen } from "src/generic";
import { clipped } from "src/kit";
import { KeyboardAvoidingView } from "src/platform/keyboardAvoidance";

/**
 * The inner view shrinks above the keyboard, and takes the drawer at its bottom edge along. It clips the touch areas
 * of the composer's buttons, which would make a browser's page scroll.
 */
export const ChatKeyboardWrapper = ({ children }: { children: ReactNode }) => (
  <Screen edges={BOTTOM_EDGE}>
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <View style={[styles.fill, clipped]}>{children}</View>
    </KeyboardAvoidingView>
  </Screen>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
