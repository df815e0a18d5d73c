import { InteractionManager } from "react-native";
import type { Interactions } from "./types.ts";

export type * from "./types.ts";

export const interactions: Interactions = {
  runAfter(task) {
    const scheduled = InteractionManager.runAfterInteractions(task);
    return () => scheduled.cancel();
  },
  begin() {
    const handle = InteractionManager.createInteractionHandle();
    return () => InteractionManager.clearInteractionHandle(handle);
  },
};
