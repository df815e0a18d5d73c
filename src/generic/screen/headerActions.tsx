import { useNavigation } from "@react-navigation/native";
import { memo } from "react";
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID } from "src/core";
import { type AccessoryProps, Icon, TopNavigationAction, useTheme } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions, type IconName, Icons } from "src/theme";
import { defaultHitSlop } from "./constants";

const { iconPrimary, primarySpacing } = Dimensions;
const iconSize = { width: iconPrimary, height: iconPrimary };

export const HeaderBackButton = memo(function HeaderBackButton() {
  const navigation = useNavigation();
  return (
    <TopNavigationAction
      {...addTestID("headerBackButton")}
      accessibilityLabel={_("Back")}
      hitSlop={defaultHitSlop}
      style={styles.atEdge}
      onPress={() => navigation.goBack()}
      icon={({ style }: AccessoryProps) => <Icon name={Icons.CHEVRON_LEFT} style={[style, iconSize]} />}
    />
  );
});

interface HeaderCloseButtonProps {
  width?: number;
  height?: number;
  /** Takes the place of going back. */
  onPress?: () => void;
  tintColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

export const HeaderCloseButton = memo(function HeaderCloseButton({
  width = iconPrimary,
  height = iconPrimary,
  onPress,
  tintColor,
  style: actionStyle,
}: HeaderCloseButtonProps) {
  const navigation = useNavigation();
  return (
    <TopNavigationAction
      {...addTestID("headerCloseButton")}
      accessibilityLabel={_("Close")}
      hitSlop={defaultHitSlop}
      style={actionStyle}
      onPress={onPress ?? (() => navigation.goBack())}
      icon={({ style }: AccessoryProps) => (
        <Icon
          name={Icons.CLOSE_1}
          width={width}
          height={height}
          style={[style, tintColor !== undefined && { tintColor }]}
        />
      )}
    />
  );
});

/** The brand's logo at the size of a header. */
export function HeaderLogo() {
  const theme = useTheme();
  return (
    <Icon
      name={Icons.LOGO}
      width={LOGO_WIDTH}
      height={2 * primarySpacing}
      preserveAspectRatio={layoutDirection.isRTL ? "xMaxYMid meet" : "xMinYMid meet"}
      style={{ tintColor: theme["color-primary-default"] }}
    />
  );
}

const LOGO_WIDTH = 120;

interface BrandedActionProps {
  /** Called once the screen has been left. */
  onPress?: () => void;
  iconName?: IconName;
  style?: StyleProp<ViewStyle>;
}

const ButtonWithLogo = memo(function ButtonWithLogo({
  onPress,
  iconName,
  label,
  style: actionStyle,
}: BrandedActionProps & { iconName: IconName; label: string }) {
  const navigation = useNavigation();
  return (
    <TopNavigationAction
      {...addTestID("headerBackButton")}
      accessibilityLabel={label}
      hitSlop={defaultHitSlop}
      style={[styles.atEdge, actionStyle]}
      onPress={() => {
        navigation.goBack();
        onPress?.();
      }}
      icon={({ style }: AccessoryProps) => (
        <View style={styles.row}>
          <Icon name={iconName} style={[style, iconSize]} />
          <HeaderLogo />
        </View>
      )}
    />
  );
});

export const HeaderBackButtonBranded = ({ iconName = Icons.ARROW_LEFT, ...props }: BrandedActionProps) => (
  <ButtonWithLogo {...props} iconName={iconName} label={_("Back")} />
);

export const HeaderCloseButtonBranded = ({ iconName = Icons.CLOSE, ...props }: BrandedActionProps) => (
  <ButtonWithLogo {...props} iconName={iconName} label={_("Close")} />
);

const styles = StyleSheet.create({
  atEdge: { marginStart: 0 },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
});
