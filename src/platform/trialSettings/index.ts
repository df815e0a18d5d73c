import { simulation } from "../browser/simulation.ts";
import type { TrialSettings } from "./types.ts";

export const trialSettings: TrialSettings = simulation.settings.get().editionSettings;
