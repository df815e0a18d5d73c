import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID } from "src/core";
import { Button, Divider, Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

interface CancelableAlertProps {
  title?: string;
  description: string;
  buttonTitle: string;
  onPress: () => void;
  onCancelPress: () => void;
  /** Styles the outer frame. */
  style?: StyleProp<ViewStyle>;
}

/** The inside of an alert that offers one action and a way out. */
export function CancelableAlert({
  title,
  description,
  buttonTitle,
  onPress,
  onCancelPress,
  style,
}: CancelableAlertProps) {
  const theme = useTheme();
  const separator = { backgroundColor: theme["background-basic-color-3"] };
  const button = { appearance: "ghost", status: "basic", style: styles.button } as const;
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.texts}>
        {title ? (
          <Text category="h5" role="heading" style={styles.text}>
            {title}
          </Text>
        ) : null}
        <Text category="h6" style={styles.text}>
          {description}
        </Text>
      </View>
      <Divider appearance="tiny" />
      <View style={styles.buttons}>
        <Button {...button} {...addTestID("successButton")} onPress={onPress}>
          {buttonTitle}
        </Button>
        <View style={[styles.separator, separator]} />
        <Button {...button} {...addTestID("cancelButton")} onPress={onCancelPress}>
          {_("CANCEL")}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: "stretch" },
  texts: { padding: Dimensions.primarySpacing, gap: Dimensions.ternarySpacing },
  text: { textAlign: "center" },
  buttons: { flexDirection: "row" },
  button: { flex: 1 },
  separator: { width: 2 },
});
