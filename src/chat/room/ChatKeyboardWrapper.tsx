import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BOTTOM_EDGE, KeyboardAvoidingView, Screen } from "src/generic";

/** The inner view shrinks above the keyboard, and takes the drawer at its bottom edge along. */
export const ChatKeyboardWrapper = ({ children }: { children: ReactNode }) => (
  <Screen edges={BOTTOM_EDGE}>
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <View style={styles.fill}>{children}</View>
    </KeyboardAvoidingView>
  </Screen>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
