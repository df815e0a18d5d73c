import { ErrorTracker } from "src/core";
import { fetchScreen } from "./fetchedScreen";
import { authScreens } from "./screens/mainScreens";
import { tabScreens } from "./screens/tabScreens";

const entries = [...authScreens, ...tabScreens];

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
