import { createSignal } from "../signal";

export const campaignClicks = createSignal<string>();
