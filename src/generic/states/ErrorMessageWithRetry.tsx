import { StyleSheet, View } from "react-native";
import { _, addTestID, useHasInternet } from "src/core";
import { Button, Text } from "src/kit";
import { Dimensions } from "src/theme";

interface ErrorMessageWithRetryProps {
  /** What could not be loaded. */
  subtitle: string;
  onRetryPress: () => void;
}

export function ErrorMessageWithRetry({ subtitle, onRetryPress }: ErrorMessageWithRetryProps) {
  return (
    <View style={styles.filling}>
      <Text isNews style={styles.text}>
        {_("There was a problem loading the {subtitle}", { subtitle })}
      </Text>
      {useHasInternet() === false && <Text appearance="hint">{_("No internet connection")}</Text>}
      <Button {...addTestID("retryButton")} size="medium" style={styles.button} onPress={onRetryPress}>
        {_("Retry")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  text: { textAlign: "center" },
  button: { minWidth: Dimensions.screenWidth / 3 },
});
