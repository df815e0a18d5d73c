import type { TrialSettings } from "./types.ts";

export const trialSettings: TrialSettings = {};
