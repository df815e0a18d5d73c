import { emojiPattern, withoutDictationMark } from "src/core";

const WEB_ADDRESS = /(?:https?|ftp):\/\/\S+/g;

const FINISHED_WEB_ADDRESS = /(?:https?|ftp):\/\/\S+(?=\s)/g;

/** Titles and descriptions hold neither emoji nor links. */
export const cleanAdText = (text: string): string =>
  withoutDictationMark(text).replace(emojiPattern, "").replace(WEB_ADDRESS, "");

/** The same while somebody writes: an address goes as a whole, once it has been typed to its end. */
export const cleanTypedText = (text: string): string =>
  text.replace(emojiPattern, "").replace(FINISHED_WEB_ADDRESS, "");
