/** Makes faces known under their names. In a browser the page's styles do that. */
export { loadAsync as loadFontFaces } from "expo-font";
