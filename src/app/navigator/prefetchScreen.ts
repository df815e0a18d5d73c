import { ErrorTracker } from "src/core";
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

/** Brings the code of the modals, so that they also open without a connection. Those that fail ask again when they open. */
export async function fetchModals(): Promise<void> {
  const loads = modalScreens.flatMap((entry) =>
    "load" in entry && !businessToolModals.has(entry.name) ? [entry.load] : [],
  );
  await Promise.allSettled(loads.map(fetchScreen));
}
