import { memo, type ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import {
  Text,
  type TextCategory,
  type TextProps,
  TopNavigation,
  type TopNavigationProps,
  useTheme,
  useTitleMark,
} from "src/kit";
import { SafeAreaView } from "src/platform/safeArea";
import { Dimensions } from "src/theme";
import { TOP_EDGE } from "./constants";
import { HeaderTitle } from "./HeaderTitle";
import type { BackgroundLevel } from "./Screen";

export interface NavigationScreenHeaderProps extends Omit<TopNavigationProps, "title" | "style"> {
  title?: ReactNode;
  titleProps?: TextProps;
  level?: BackgroundLevel;
  style?: StyleProp<ViewStyle>;
}

/** The usual bar at the top of a screen. */
export const NavigationScreenHeader = memo(function NavigationScreenHeader({
  title,
  titleProps,
  level = "1",
  style,
  alignment = "start",
  ...bar
}: NavigationScreenHeaderProps) {
  const theme = useTheme();
  const barStyle = [{ backgroundColor: theme[`background-basic-color-${level}`] }, style];
  return (
    <SafeAreaView edges={TOP_EDGE} style={barStyle}>
      <TopNavigation
        {...bar}
        alignment={alignment}
        style={barStyle}
        title={title ? () => <HeaderTitle {...titleProps}>{title}</HeaderTitle> : undefined}
      />
    </SafeAreaView>
  );
});

interface ScreenHeaderProps {
  title?: ReactNode;
  titleCategory?: TextCategory;
  style?: StyleProp<ViewStyle>;
}

/** A title alone at the top of a screen. */
export const ScreenHeader = memo(function ScreenHeader({
  title,
  titleCategory = "h5",
  style,
}: ScreenHeaderProps) {
  const theme = useTheme();
  const mark = useTitleMark();
  return (
    <SafeAreaView
      edges={TOP_EDGE}
      style={[styles.bare, { backgroundColor: theme["background-basic-color-1"] }, style]}
    >
      <Text ref={mark} category={titleCategory} role="heading">
        {title}
      </Text>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  bare: { paddingHorizontal: Dimensions.primarySpacing, paddingVertical: Dimensions.secondarySpacing },
});
