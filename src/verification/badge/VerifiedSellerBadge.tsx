import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

export function VerifiedSellerBadge({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) {
  const theme = useTheme();
  return (
    <View
      style={[styles.pill, { backgroundColor: theme.blue_02 }, style]}
      {...addTestID("verifiedSellerBadge")}
    >
      <Icon name={Icons.VERIFIED_BADGE} width={Dimensions.iconTernary} height={Dimensions.iconTernary} />
      <Text category="c2" numberOfLines={1} style={{ color: theme.blue_06 }}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: Dimensions.elementSpacing,
    paddingVertical: Dimensions.elementSpacing,
    paddingHorizontal: Dimensions.ternarySpacing,
    borderRadius: Dimensions.borderRadius,
  },
});
