import { createSignal } from "../signal";
import type { Coordinates, ProviderChange } from "./types.ts";

/** Codes of a search for the position that failed. */
export const PositionFailure = { UNKNOWN: 0, PERMISSION_DENIED: 1, TOOK_TOO_LONG: 408 } as const;

export const TIME_LIMIT = 15_000;

export const providerChanges = createSignal<ProviderChange>();
export const errors = createSignal<number>();
export const fusedLocations = createSignal<readonly Coordinates[]>();
