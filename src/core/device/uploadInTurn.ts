import { createQueue } from "src/platform/queue";

/** Side by side, many photos would share a slow line until each of them runs out of time. */
export const uploadInTurn = createQueue(2);
