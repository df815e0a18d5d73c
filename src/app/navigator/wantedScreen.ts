import { locateRoute, navigationDispatch, type RouteParams, resetToDeepLinkingScreen } from "src/navigation";
import { appUpdate } from "src/platform/appUpdate";

interface WantedScreen {
  name: string;
  params?: RouteParams;
}

/** Milliseconds. While an update is being laid out, its page may come before its scripts. */
const TIME_BETWEEN_RESTARTS = 60_000;

let mayRestart = true;

/** Answers nothing for a screen that cannot be described, as it hands its result to a function. */
function describe({ name, params }: WantedScreen): string {
  let isComplete = true;
  const text = JSON.stringify({ name, params }, (_key, value) => {
    isComplete &&= typeof value !== "function";
    return value;
  });
  return isComplete ? text : "";
}

/**
 * For a screen whose code did not come. After an update the server no longer has the scripts of the build that runs, and some
 * browsers never ask again for a script that was lost once: then only a new start helps, which leads back to the screen.
 * Answers whether it begins.
 */
export async function restartFor(screen: WantedScreen, isSecondTry: boolean): Promise<boolean> {
  const served = await appUpdate.look();
  const helps = isSecondTry ? served !== "unreachable" : served === "newer" && mayRestart;
  if (helps) {
    appUpdate.restart(describe(screen));
  }
  return helps;
}

/** Opens the screen for which the app started anew. Answers whether there was one. */
export function openWantedScreen(): boolean {
  const text = appUpdate.takeNote();
  if (!text) {
    return false;
  }
  mayRestart = false;
  setTimeout(() => {
    mayRestart = true;
  }, TIME_BETWEEN_RESTARTS);
  const { name, params }: WantedScreen = JSON.parse(text);
  const route = locateRoute(name, params);
  navigationDispatch(resetToDeepLinkingScreen(route.name, route.params));
  return true;
}
