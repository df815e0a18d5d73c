import { NavigationContainer } from "@react-navigation/native";
import { Component, type ReactNode } from "react";
import { ErrorTracker } from "src/core";
import { appLifecycle } from "src/platform/appLifecycle";
import { SafeAreaProvider } from "src/platform/safeArea";
import FailedStartupScreen from "src/screens/FailedStartupScreen";
import { EditionTheme } from "./EditionTheme";

/** Takes an error above the screens to the failed-start screen, with no more providers than that needs. */
export class AppBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    ErrorTracker.captureException(error);
    appLifecycle.hideSplash();
  }

  override render() {
    return this.state.hasFailed ? (
      <NavigationContainer documentTitle={{ enabled: false }}>
        <EditionTheme>
          <SafeAreaProvider>
            <FailedStartupScreen />
          </SafeAreaProvider>
        </EditionTheme>
      </NavigationContainer>
    ) : (
      this.props.children
    );
  }
}
