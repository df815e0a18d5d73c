/** The layout around a display ad, as the ad server knows it. */
export const DFPVisualisation = {
  GALLERY: "gallery",
  LIST: "list",
  MOSAIC: "mosaic",
} as const;
export type DFPVisualisation = (typeof DFPVisualisation)[keyof typeof DFPVisualisation];
