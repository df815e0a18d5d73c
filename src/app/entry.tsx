import "react-native-gesture-handler";
import { type ComponentType, useEffect, useState } from "react";
import { AppRegistry } from "react-native";
import { activateAppCheck, ErrorTracker } from "src/core";
import { registerBackgroundHandlers } from "src/notifications/push";
import { readStoredTokensAhead } from "src/session/storedTokens";
import { prepareTexts } from "./language";
import { beginStart } from "./startup/ahead";

export const APP_NAME = "ridezuzad";

let loading: Promise<ComponentType> | undefined;

/** The store and every saga come with the app's root, so it is loaded only when there is a screen to show. */
export function loadApp(): Promise<ComponentType> {
  loading ??= startLoading();
  return loading;
}

async function startLoading(): Promise<ComponentType> {
  void readStoredTokensAhead();
  const [{ App }] = await Promise.all([import("./App"), prepareTexts().then(beginStart)]);
  return App;
}

export function Root({ isHeadless = false }: { isHeadless?: boolean }) {
  const [App, setApp] = useState<ComponentType>();
  useEffect(() => {
    if (!isHeadless) {
      loadApp().then((loaded) => setApp(() => loaded), ErrorTracker.captureException);
    }
  }, [isHeadless]);
  return App ? <App /> : null;
}

ErrorTracker.initialize();
activateAppCheck();
registerBackgroundHandlers(async (data) => {
  const { markAsReceivedBackgroundHandler } = await import("src/chat/backgroundReceipt");
  await markAsReceivedBackgroundHandler(data);
});
AppRegistry.registerComponent(APP_NAME, () => Root);
