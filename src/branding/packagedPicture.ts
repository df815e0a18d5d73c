import type { ImageSourcePropType } from "react-native";

/** A picture file is an address in the browser build and a number in the phones' bundles. */
export const packagedPicture = (file: string | number): ImageSourcePropType =>
  typeof file === "string" ? { uri: file } : file;
