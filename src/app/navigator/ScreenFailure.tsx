import { Component, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { _, ErrorTracker } from "src/core";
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

/** Keeps an error of one screen from taking the whole app down. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    ErrorTracker.captureException(error);
  }

  override render() {
    return this.state.hasFailed ? (
      <ScreenFailure onRetry={() => this.setState({ hasFailed: false })} />
    ) : (
      this.props.children
    );
  }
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
