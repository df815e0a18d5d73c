import { ErrorTracker } from "src/core";
import { MainRoutes } from "src/navigation";
import { interactions } from "src/platform/interactions";
import { fetchScreen } from "./fetchedScreen";
import { authScreens, commonScreens, editionScreens } from "./screens/mainScreens";
import { businessToolModals, modalScreens } from "./screens/modalScreens";
import { tabScreens } from "./screens/tabScreens";

const entries = [...authScreens, ...tabScreens, ...commonScreens, ...editionScreens];

/** Brings the code of a screen that will probably open next. Without it, the screen asks once more when it opens. */
export async function prefetchScreen(name: string): Promise<void> {
  const entry = entries.find((candidate) => candidate.name === name);
  try {
    if (entry && "load" in entry) {
      await fetchScreen(entry.load);
    }
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

/** Publishing without a connection leads through these. */
const PUBLISHING: readonly string[] = [MainRoutes.POST_AD_LOADING, MainRoutes.POST_AD_ERROR];

/** Brings the code of the modals and their like, so that they also open without a connection. Those that fail ask again when they open. */
export async function fetchModals(): Promise<void> {
  const publishing = entries.filter(({ name }) => PUBLISHING.includes(name));
  const loads = [...publishing, ...modalScreens].flatMap((entry) =>
    "load" in entry && !businessToolModals.has(entry.name) ? [entry.load] : [],
  );
  // Asking for all at once would hold the screen up for a moment, and a phone runs in one go what it has at hand.
  for (const load of loads) {
    await interactions.settled();
    await Promise.allSettled([fetchScreen(load)]);
  }
}
