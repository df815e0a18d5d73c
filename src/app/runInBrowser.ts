import { AppRegistry } from "react-native";
import { i18n } from "src/core";
import { measureTogether } from "src/platform/measuring";
import { isHeadlessLaunch } from "src/platform/push";
import { APP_NAME, loadApp } from "./entry";

/** Rejects when the app's code does not arrive. */
export async function runInBrowser(): Promise<void> {
  const isHeadless = isHeadlessLaunch();
  if (!isHeadless) {
    measureTogether();
    await loadApp();
    document.documentElement.lang = i18n.language;
  }
  AppRegistry.runApplication(APP_NAME, {
    rootTag: document.getElementById("root"),
    initialProps: { isHeadless },
  });
}
