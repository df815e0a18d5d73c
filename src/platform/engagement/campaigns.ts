import { simulation } from "../browser/simulation.ts";

export const campaignClicks = simulation.campaignClicks;
