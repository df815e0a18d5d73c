import type { PushData } from "./types.ts";

type MessageFilter = (data: PushData) => Promise<boolean>;

let isWanted: MessageFilter = async () => true;

export const isMessageWanted = (data: PushData = {}): Promise<boolean> => isWanted(data);

/** Has other messages dropped unseen. Those that a phone's own service shows while the app is closed never get here. */
export function filterMessages(filter: MessageFilter): void {
  isWanted = filter;
}
