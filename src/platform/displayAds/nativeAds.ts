import { openCreative, recordEvent, requestCreative } from "./adServer.ts";
import type { NativeAdsManager } from "./types.ts";

export const createNativeAdsManager = (unit: string, testDevices: readonly string[]): NativeAdsManager => ({
  async load(formats, targeting) {
    const creative = await requestCreative(
      { kind: "native", service: "gms", unit, formats, testDevices },
      targeting,
    );
    return {
      image: creative.image,
      text: creative.text,
      recordImpression: () => recordEvent(creative, "impression"),
      click: () => openCreative(creative),
    };
  },
});
