import { createSignal } from "../signal.ts";

export const campaignClicks = createSignal<string>();
