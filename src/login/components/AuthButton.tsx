import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { Button, Icon } from "src/kit";
import { Dimensions, type IconName, useAdjustedSize } from "src/theme";

export interface AuthButtonProps {
  title: string;
  icon: IconName;
  iconSize?: number;
  testID: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

const HEIGHT = 48;

/** One way to log in or sign up. */
export function AuthButton({
  title,
  icon,
  iconSize = Dimensions.iconPrimary,
  testID,
  style,
  onPress,
}: AuthButtonProps) {
  const height = useAdjustedSize(HEIGHT);
  return (
    <Button
      {...addTestID(testID)}
      appearance="outline"
      status="basic"
      size="large"
      accessoryLeft={<Icon name={icon} width={iconSize} height={iconSize} />}
      onPress={onPress}
      style={[styles.button, { height }, style]}
      // Stands in the middle of the whole button, although the icon takes room at its start.
      textStyle={[styles.text, { marginEnd: iconSize + Dimensions.ternarySpacing }]}
    >
      {title}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: "stretch",
    marginBottom: Dimensions.primarySpacing,
    backgroundColor: "transparent",
  },
  text: { flex: 1, marginStart: Dimensions.ternarySpacing },
});
