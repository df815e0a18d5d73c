import { NexilClientConfig } from "../config";
import type { ByXID, NexilState } from "../types";

/** The app's whole state. The client knows only its own slice of it, by the configured key. */
export type RootState = unknown;

export interface RoomProps {
  /** A draft room has none. */
  roomXID?: string | null;
}

export const selectNexil = (state: RootState): NexilState =>
  (state as Record<string, NexilState>)[NexilClientConfig.get().rootStoreKey] as NexilState;

export const lookUp = <Value>(map: ByXID<Value>, xid?: string | null): Value | undefined =>
  xid ? map[xid] : undefined;
