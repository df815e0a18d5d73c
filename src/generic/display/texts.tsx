import { memo } from "react";
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { addTestID } from "src/core";
import { Text, type TextCategory, type TextProps } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions, isSmallDevice, useAdjustedSize } from "src/theme";

interface TitleProps extends Omit<TextProps, "children"> {
  text: string;
}

/** The name of a screen without a header. */
export const Title = memo(function Title({ text, style, ...props }: TitleProps) {
  return (
    <Text category="h5" status="basic" role="heading" {...props} style={[styles.title, style]}>
      {text}
    </Text>
  );
});

export const Subtitle = memo(function Subtitle({ text, style, ...props }: TitleProps) {
  return (
    <Text category="h6" {...props} style={[styles.subtitle, style]}>
      {text}
    </Text>
  );
});

interface TagProps {
  value: string;
  textColor: ColorValue;
  backgroundColor: ColorValue;
  style?: StyleProp<ViewStyle>;
  textCategory?: TextCategory;
}

export const Tag = memo(function Tag({
  value,
  textColor,
  backgroundColor,
  style,
  textCategory = "c2",
}: TagProps) {
  return (
    <View style={[styles.tag, { backgroundColor }, style]}>
      <Text category={textCategory} style={{ color: textColor }} {...addTestID("tagText")}>
        {value}
      </Text>
    </View>
  );
});

const BULLET = "•";
const LINE_HEIGHT = 21;

export function BulletText({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  const lineHeight = useAdjustedSize(LINE_HEIGHT);
  return (
    <View style={styles.bulletRow}>
      <Text category="p2" aria-hidden style={{ lineHeight }}>
        {BULLET}
      </Text>
      <Text category="p2" style={[styles.bulletText, { lineHeight }, style]}>
        {text}
      </Text>
    </View>
  );
}

const centred = {
  // Spaced letters would tear Arabic words apart.
  letterSpacing: layoutDirection.isRTL ? 0 : 1,
  textAlign: "center",
  marginHorizontal: 32,
} as const;

const styles = StyleSheet.create({
  title: { ...centred, textTransform: "uppercase", marginTop: isSmallDevice() ? 16 : 0 },
  subtitle: { ...centred, marginTop: isSmallDevice() ? 4 : 20 },
  tag: {
    alignSelf: "flex-start",
    alignItems: "center",
    justifyContent: "center",
    minWidth: Dimensions.tagMinWidth,
    paddingVertical: Dimensions.elementSpacing,
    paddingHorizontal: Dimensions.ternarySpacing,
    borderRadius: Dimensions.tagBorderRadius,
  },
  bulletRow: { flexDirection: "row", alignItems: "flex-start", gap: Dimensions.ternarySpacing },
  bulletText: { flex: 1 },
});
