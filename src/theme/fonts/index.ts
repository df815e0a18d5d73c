import "./fonts.css";
import { layoutDirection } from "src/platform/layoutDirection";
import { strict } from "../styleMapping/strict";

const faces = [strict["text-font-family"], strict["text-font-family-medium"]];

/** A letter of each script on show: the browser only fetches the parts of a face that it needs. */
const letters = layoutDirection.isRTL ? "aع" : "a";

/** Fetches the app's faces, so that its first screen doesn't change them under the reader's eyes. */
export async function loadFonts(): Promise<void> {
  await Promise.all(faces.map((face) => document.fonts.load(`16px "${face}"`, letters)));
}
