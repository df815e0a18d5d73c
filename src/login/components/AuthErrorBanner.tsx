import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

interface AuthErrorBannerProps {
  title?: string;
  description?: string;
  /** Takes the place of both texts. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const ICON = 2 * Dimensions.iconPrimary;

export function AuthErrorBanner({ title, description, children, style, testID }: AuthErrorBannerProps) {
  const theme = useTheme();
  return (
    <View
      {...(testID ? addTestID(testID) : {})}
      style={[styles.banner, { backgroundColor: theme.red_02 }, style]}
    >
      <Icon name={Icons.SOFT_REJECT_BANNER} width={ICON} height={ICON} />
      <View style={styles.texts}>
        {children ?? (
          <>
            {title ? (
              <Text isNews category="s1">
                {title}
              </Text>
            ) : null}
            {description ? (
              <Text isNews category="p2" style={title ? styles.underTitle : null}>
                {description}
              </Text>
            ) : null}
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "stretch",
    gap: Dimensions.secondarySpacing,
    padding: Dimensions.primarySpacing,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  texts: { flex: 1 },
  underTitle: { marginTop: Dimensions.ternarySpacing },
});
