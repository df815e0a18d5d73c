import "./fonts.css";
import { strict } from "../styleMapping/strict";

const faces = [strict["text-font-family"], strict["text-font-family-medium"]];

/** Fetches the app's faces, so that its first screen doesn't change them under the reader's eyes. */
export async function loadFonts(): Promise<void> {
  await Promise.all(faces.map((face) => document.fonts.load(`16px "${face}"`)));
}
