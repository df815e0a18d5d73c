import { ErrorTracker } from "src/core";
import { links } from "src/platform/links";

/* Links come from the other person, so nothing here trusts them. */

/** A colon before digits begins a port, not the rest of an address. */
const SCHEME = /^[a-z][a-z\d+.-]*:(?!\d+(?:[/?#]|$))/i;

/** The link as an http or https address; nothing for a link of any other kind. */
export function toWebAddress(link: string): string | undefined {
  const address = SCHEME.test(link) ? link : `https://${link}`;
  try {
    return /^https?:\/\//i.test(address) && new URL(address).hostname ? address : undefined;
  } catch {
    return undefined;
  }
}

export function openExternalChatLink(link: string): void {
  const address = toWebAddress(link);
  if (address) {
    links.open(address).catch((error) => ErrorTracker.captureException(error));
  }
}

const ENDINGS =
  "com|net|org|info|biz|edu|gov|io|co|me|app|dev|shop|store|online|site|xyz|link|ly|tv|lb|ae|sa|eg|jo|uk|fr|de";
const LINK = new RegExp(
  String.raw`(?:https?://|(?<![\w@./-])www\.)[^\s<>"]+|(?<![\w@./-])(?:[a-z\d-]{1,63}\.){1,5}(?:${ENDINGS})(?![\w@-]|\.\w)(?:[/?#][^\s<>"]*)?`,
  "gi",
);
const SENTENCE_MARKS = ".,;:!?'،؛؟";

/** Leaves the marks behind a link to the sentence. */
function trimMarks(found: string): string {
  const marks = found.includes("(") ? SENTENCE_MARKS : `${SENTENCE_MARKS})`;
  let end = found.length;
  while (end > 0 && marks.includes(found.charAt(end - 1))) {
    end -= 1;
  }
  return found.slice(0, end);
}

interface TextPiece {
  text: string;
  start: number;
  isLink: boolean;
}

/** Cuts a text into its web addresses and what stands between them. */
export function splitAtLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let start = 0;
  for (const { 0: found, index } of text.matchAll(LINK)) {
    const link = trimMarks(found);
    if (toWebAddress(link)) {
      pieces.push(
        { text: text.slice(start, index), start, isLink: false },
        { text: link, start: index, isLink: true },
      );
      start = index + link.length;
    }
  }
  return [...pieces, { text: text.slice(start), start, isLink: false }].filter((piece) => piece.text);
}
