import "react-native-gesture-handler";
import { lazy, Suspense } from "react";
import { AppRegistry } from "react-native";
import { activateAppCheck, ErrorTracker } from "src/core";
import { registerBackgroundHandlers } from "src/notifications/push";
import { prepareTexts } from "./language";

export const APP_NAME = "ridezuzad";

/** The store and every saga come with the root, so they are loaded only when there is a screen to show. */
const App = lazy(async () => {
  await prepareTexts();
  return import("./App");
});

function Root({ isHeadless = false }: { isHeadless?: boolean }) {
  return isHeadless ? null : (
    <Suspense fallback={null}>
      <App />
    </Suspense>
  );
}

ErrorTracker.initialize();
activateAppCheck();
registerBackgroundHandlers(async (data) => {
  const { markAsReceivedBackgroundHandler } = await import("./backgroundMessages");
  await markAsReceivedBackgroundHandler(data);
});
AppRegistry.registerComponent(APP_NAME, () => Root);
