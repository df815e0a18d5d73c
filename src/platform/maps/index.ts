import type { GoogleMapKit, HuaweiMapKit } from "./types.ts";

export type * from "./types.ts";

/* Each kit is loaded when its first map is drawn; a build never loads the other one. */
export const loadGoogleMaps = (): Promise<GoogleMapKit> => import("./google").then(({ kit }) => kit);
export const loadHuaweiMaps = (): Promise<HuaweiMapKit> => import("./huawei").then(({ kit }) => kit);
