import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Icon, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

interface LogoProps {
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** The brand's logo, centred. */
export const Logo = memo(function Logo({
  height = Dimensions.screenHeight / 5,
  width = Dimensions.largeLogoWidth,
  style,
}: LogoProps) {
  const theme = useTheme();
  return (
    <View style={[styles.centred, style]}>
      <Icon
        name={Icons.LOGO}
        width={width}
        height={height}
        preserveAspectRatio="xMidYMin meet"
        style={{ tintColor: theme["color-primary-default"] }}
      />
    </View>
  );
});

const styles = StyleSheet.create({ centred: { alignItems: "center" } });
