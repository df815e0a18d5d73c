import { reloadAppAsync } from "expo";
import { appLifecycle } from "../appLifecycle";
import { followAtNextStart } from "../links/initialLink";
import { phoneDevice } from "../push/phoneDevice";
import type { AppWindow } from "./types.ts";

/**
 * A push starts the window of an iPhone's app, too, which is then neither seen nor left running for long. And Android can start a
 * script anew only in front.
 */
function onceInFront(begin: () => void): () => void {
  let isWaiting = true;
  const look = () => {
    if (isWaiting && appLifecycle.currentState() !== "background") {
      isWaiting = false;
      begin();
    }
  };
  look();
  return appLifecycle.onStateChange(look);
}

let hadWindow = false;
let tappedLink: string | undefined;

async function startAnew(): Promise<void> {
  try {
    if (tappedLink) {
      await followAtNextStart(tappedLink);
    }
  } finally {
    await reloadAppAsync();
  }
}

/**
 * Android closes the window of an app that is left by Back or whose display changes, while its script runs on. The next window
 * begins at the loading screen, and often with another link, so it needs a start of its own.
 */
export const appWindow: AppWindow = {
  open(start) {
    const stopLooking = onceInFront(hadWindow ? startAnew : start);
    hadWindow = true;
    return () => {
      stopLooking();
      // The toolkit tells this script of the push that opens the next window, and the new one nothing.
      phoneDevice.onNotificationOpened(({ data }) => {
        tappedLink = data?.url;
      });
    };
  },
};
