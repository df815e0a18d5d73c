import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { getInitials } from "./initials";

interface NameInitialsIconProps {
  name: string;
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
}

const SIZE = 2 * Dimensions.iconPrimary;

/** Stands for a person without a picture. */
export const NameInitialsIcon = memo(function NameInitialsIcon({
  name,
  height = SIZE,
  width = SIZE,
  style,
}: NameInitialsIconProps) {
  const theme = useTheme();
  const shape = { width, height, borderRadius: height * 0.5, backgroundColor: theme["avatar-background"] };
  const text = { color: theme["avatar-text-color"], fontSize: height / 2.7, lineHeight: height };
  return (
    <View style={[styles.centred, style, shape]}>
      <Text category="s1" allowFontScaling={false} style={[styles.initials, text]}>
        {getInitials(name)}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  initials: { width: "100%", textAlign: "center", textAlignVertical: "center", textTransform: "uppercase" },
});
