import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "src/kit";
import { LeftAccessoryType } from "./constants";
import { HeaderBackButtonBranded, HeaderCloseButtonBranded, HeaderLogo } from "./headerActions";
import { NavigationScreenHeader } from "./headers";
import { Screen } from "./Screen";

interface BrandedHeaderScreenProps {
  children?: ReactNode;
  leftAccessory?: LeftAccessoryType;
}

function computeLeftAccessory(type: LeftAccessoryType) {
  switch (type) {
    case LeftAccessoryType.BACK:
      return HeaderBackButtonBranded;
    case LeftAccessoryType.CLOSE:
      return HeaderCloseButtonBranded;
    default:
      return HeaderLogo;
  }
}

/** A screen whose bar shows the brand's logo. */
export function BrandedHeaderScreen({
  children,
  leftAccessory = LeftAccessoryType.CLOSE,
}: BrandedHeaderScreenProps) {
  const theme = useTheme();
  const background = { backgroundColor: theme["background-basic-color-3"] };
  const header = (
    <NavigationScreenHeader title="" level="3" accessoryLeft={computeLeftAccessory(leftAccessory)} />
  );
  return (
    <Screen header={header}>
      <View style={[styles.content, background]}>{children}</View>
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
