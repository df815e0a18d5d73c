import { NavigationContainer } from "@react-navigation/native";
import { type ReactNode, useEffect } from "react";
import { Boundary } from "src/core";
import { appLifecycle } from "src/platform/appLifecycle";
import { SafeAreaProvider } from "src/platform/safeArea";
import FailedStartupScreen from "src/screens/FailedStartupScreen";
import { EditionTheme } from "./EditionTheme";

function AppFailure() {
  useEffect(() => appLifecycle.hideSplash(), []);
  return (
    <NavigationContainer documentTitle={{ enabled: false }}>
      <EditionTheme>
        <SafeAreaProvider>
          <FailedStartupScreen />
        </SafeAreaProvider>
      </EditionTheme>
    </NavigationContainer>
  );
}

const renderAppFailure = () => <AppFailure />;

/** Takes an error above the screens to the failed-start screen, with no more providers than that needs. */
export const AppBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary renderFailure={renderAppFailure}>{children}</Boundary>
);
