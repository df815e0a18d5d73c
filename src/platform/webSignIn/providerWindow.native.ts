import type { ProviderWindow } from "./types.ts";

/** A phone's web view shows the pages of providers, too. */
export const providerWindow: ProviderWindow | null = null;
