import type { ReactNode } from "react";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { Provider } from "react-redux";
import { TolvikChallengeWebView } from "src/api";
import { AppSettingsProvider, type EditionSettings } from "src/api/settings";
import { Captcha } from "src/captcha";
import { type RunSaga, SagaRunnerContext, TimersProvider } from "src/core";
import { InterstitialHost } from "src/dfp/interstitial/InterstitialHost";
import { TrackingProvider } from "src/dfp/targeting/TrackingProvider";
import { StatusBar, Toast } from "src/generic";
import { useResetNotificationBadge } from "src/notifications";
import { SafeAreaProvider } from "src/platform/safeArea";
import { useFontScaling } from "src/theme";
import { AnalyticsDebugMessage, useAnalytics } from "src/tracking";
import { AppBoundary } from "./AppBoundary";
import { EditionTheme } from "./EditionTheme";
import { NavigationProvider } from "./NavigationProvider";
import type { CreatedStore } from "./store/createStore";

const fill = { flex: 1 } as const;

interface AppProviderProps {
  store: CreatedStore["store"];
  runSaga: RunSaga;
  settings: EditionSettings;
  children: ReactNode;
}

/** Everything that every screen relies on, outermost first. */
export function AppProvider({ store, runSaga, settings, children }: AppProviderProps) {
  useAnalytics();
  useResetNotificationBadge();
  useFontScaling(false);
  return (
    <GestureHandlerRootView style={fill}>
      <Provider store={store}>
        <AppBoundary>
          <SagaRunnerContext value={runSaga}>
            <NavigationProvider>
              <EditionTheme>
                <AppSettingsProvider settings={settings}>
                  <SafeAreaProvider>
                    <TimersProvider>
                      <StatusBar />
                      <TrackingProvider>{children}</TrackingProvider>
                      <InterstitialHost />
                      <AnalyticsDebugMessage />
                      <Toast />
                      <TolvikChallengeWebView />
                      <Captcha />
                    </TimersProvider>
                  </SafeAreaProvider>
                </AppSettingsProvider>
              </EditionTheme>
            </NavigationProvider>
          </SagaRunnerContext>
        </AppBoundary>
      </Provider>
    </GestureHandlerRootView>
  );
}
