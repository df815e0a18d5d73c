import { appLifecycle } from "../appLifecycle";
import type { AppUpdate } from "./types.ts";

export type * from "./types.ts";

/** A phone has all of the app's code: its store brings the next build. */
export const appUpdate: AppUpdate = {
  look: async () => "same",
  restart: () => appLifecycle.restart(),
  takeNote: () => null,
};
