/** Makes faces known under their names. In a browser the page's styles do that. */
export { loadAsync as loadFontFaces } from "expo-font";

/** Phones put a face of their own in the place of one that is missing. */
export const withSystemFace = (face: string): string => face;
