import { createSignal } from "../signal";
import { AdLoadError, recordEvent, requestCreative } from "./adServer.ts";
import type { Creative, Interstitial, InterstitialEvent, Targeting } from "./types.ts";

const events = createSignal<InterstitialEvent>();
const shownChanges = createSignal<void>();
const request = { kind: "interstitial", service: "gms", unit: "", testDevices: [] as readonly string[] };
let targeting: Targeting | undefined;
let loaded: Creative | null = null;
let shown: Creative | null = null;

export const interstitial: Interstitial = {
  setTestDevices(devices) {
    request.testDevices = devices;
  },
  setAdUnitID(adUnitID) {
    request.unit = adUnitID;
  },
  setTargeting(next) {
    targeting = next;
  },
  onEvent: events.subscribe,
  requestAd() {
    requestCreative(request, targeting).then(
      (creative) => {
        loaded = creative;
        events.emit({ type: "loaded" });
      },
      (error: unknown) =>
        events.emit({
          type: "failedToLoad",
          failure: { code: error instanceof AdLoadError ? error.code : "network" },
        }),
    );
  },
  showAd() {
    if (shown) {
      return;
    }
    if (!loaded?.image) {
      events.emit({ type: "failedToOpen" });
      return;
    }
    [shown, loaded] = [loaded, null];
    recordEvent(shown, "impression");
    shownChanges.emit();
  },
  getShown: () => shown,
  onShownChange: shownChanges.subscribe,
  close() {
    if (shown) {
      recordEvent(shown, "closed");
      shown = null;
      shownChanges.emit();
      events.emit({ type: "closed" });
    }
  },
};
