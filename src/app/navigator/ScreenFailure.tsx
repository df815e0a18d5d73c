import { Component, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { _, ErrorTracker } from "src/core";
import { Button, Layout, Text } from "src/kit";
import { Dimensions } from "src/theme";

/** Stands for a screen that could not be shown. */
export function ScreenFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <Layout style={styles.screen}>
      <Text category="h5" style={styles.text}>
        {_("Something went wrong")}
      </Text>
      <Button onPress={onRetry}>{_("Retry")}</Button>
    </Layout>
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
  screen: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
  },
  text: { textAlign: "center" },
});
