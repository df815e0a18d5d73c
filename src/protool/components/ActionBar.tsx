import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Button } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";

interface ActionBarProps {
  confirmText: string;
  onConfirm: () => void;
  disabled?: boolean;
  testID?: string;
}

/** "Cancel", which closes the screen, beside the button that acts. */
export function ActionBar({ confirmText, onConfirm, disabled, testID = "confirm" }: ActionBarProps) {
  const navigation = useNavigation();
  return (
    <View style={styles.bar}>
      <Button
        {...addTestID("cancel")}
        appearance="outline"
        size="large"
        onPress={() => navigation.goBack()}
        style={styles.button}
      >
        {_("Cancel")}
      </Button>
      <Button
        {...addTestID(testID)}
        size="large"
        disabled={disabled}
        onPress={() => onConfirm()}
        style={styles.button}
      >
        {confirmText}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", gap: Dimensions.ternarySpacing, padding: Dimensions.primarySpacing },
  button: { flex: 1 },
});
