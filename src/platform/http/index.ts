import { simulation } from "../browser/simulation.ts";
import { createHttpFetch } from "./createHttpFetch.ts";

export { withTimeoutSignal } from "./timeLimit.ts";
export type * from "./types.ts";

export const httpFetch = createHttpFetch(() => {
  const { connection } = simulation.settings.get();
  return connection === null || connection === "online";
});
