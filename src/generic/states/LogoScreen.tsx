import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Button, type ButtonProps, Text, type TextProps } from "src/kit";
import { Dimensions } from "src/theme";
import { Logo, Screen } from "../screen";

const LOGO_HEIGHT = 72;

/** The frame of full-screen messages about the app itself. */
export function LogoScreen({ children }: { children?: ReactNode }) {
  return (
    <Screen style={styles.centred}>
      <Logo height={LOGO_HEIGHT} />
      {children}
    </Screen>
  );
}

export const LogoScreenText = (props: TextProps) => <Text {...props} style={styles.text} />;

export const LogoScreenTitle = (props: TextProps) => (
  <LogoScreenText category="h4" role="heading" {...props} />
);

export const LogoScreenButton = (props: ButtonProps) => (
  <Button size="large" {...props} style={styles.button} />
);

const styles = StyleSheet.create({
  centred: {
    alignItems: "center",
    justifyContent: "center",
    padding: Dimensions.primarySpacing,
    gap: Dimensions.primarySpacing,
  },
  text: { textAlign: "center" },
  button: { minWidth: Dimensions.largeLogoWidth },
});
