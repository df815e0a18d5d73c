import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { Button, Layout, Text } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";

/** Stands for a screen that could not be shown. */
export function ScreenFailure({ onRetry }: { onRetry: () => void }) {
  const canGoBack = useNavigation().canGoBack();
  return (
    <Screen header={canGoBack ? <NavigationScreenHeader accessoryLeft={<HeaderBackButton />} /> : undefined}>
      <Layout style={styles.message}>
        <Text category="h5" role="heading" style={styles.text}>
          {_("Something went wrong")}
        </Text>
        <Button onPress={onRetry}>{_("Retry")}</Button>
      </Layout>
    </Screen>
  );
}

const styles = StyleSheet.create({
  message: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
  },
  text: { textAlign: "center" },
});
