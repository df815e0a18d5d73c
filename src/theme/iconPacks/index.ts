import type { Drawing } from "src/kit";
import type { PerScheme } from "../colorScheme";
import { createVendoroDarkIconsPack, createVendoroLightIconsPack } from "./edition";

export { fetchDrawings } from "./deferredDrawings";

/** The drawings of each colour scheme by icon name. */
export const iconsPack: PerScheme<Readonly<Record<string, Drawing>>> = {
  light: createVendoroLightIconsPack(),
  dark: createVendoroDarkIconsPack(),
};
