import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Dimensions } from "src/theme";
import { Logo, Screen } from "../screen";

/** The frame of full-screen messages about the app itself. */
export function LogoScreen({ children }: { children?: ReactNode }) {
  return (
    <Screen style={styles.centred}>
      <Logo />
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  centred: {
    alignItems: "center",
    justifyContent: "center",
    padding: Dimensions.primarySpacing,
    gap: Dimensions.primarySpacing,
  },
});
