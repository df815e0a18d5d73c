import type { ImagePicker } from "./types.ts";

/** A page stays where it is while its camera is open. */
export const abandoned: ImagePicker["abandoned"] = undefined;
