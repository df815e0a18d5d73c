/*
 * Checks the content of a message that a user wants to send and hands back the same object. The
 * single key of the content names its kind, and the kind picks the check that its value has to
 * pass. Images, files and a lone audio clip share one attachment check, which holds each address
 * to the bucket of the store.
 */
import type { MessageContent } from "src/chatsdk/types";
import { isBucketAddress } from "../identity/bucket.ts";
import type { Store } from "../store/index.ts";
import { NEGOTIATION_STATES } from "./negotiation.ts";
import {
  check,
  type Fields,
  optional,
  readChoice,
  readFields,
  readNumber,
  readRecords,
  readText,
} from "./refusal.ts";

const LONGEST_TEXT = 5000;
const MOST_ATTACHMENTS = 20;

function checkAttachments(entries: Fields[], store: Store, host?: string): void {
  check(
    entries.length > 0 && entries.length <= MOST_ATTACHMENTS,
    `1 to ${MOST_ATTACHMENTS} attachments are expected`,
  );
  for (const entry of entries) {
    optional(readText, entry, "name");
    check(isBucketAddress(store, readText(entry, "url"), host), "url must be an address of the bucket");
  }
}

function checkMove(move: Fields): void {
  readChoice(move, "state", NEGOTIATION_STATES);
  const value = optional(readNumber, move, "value");
  // 12.5 becomes "12.50" and reads back as 12.5, so it passes; 12.345 loses its third decimal on
  // the way and fails. A missing value passes here, because negotiate is what demands an amount,
  // and only for offers.
  check(
    value === undefined || (value > 0 && Number(value.toFixed(2)) === value),
    "value must be positive, with two decimals at most",
  );
}

/** Answers the content untouched, since the sender recognises its message by it. */
export function readContent(request: Fields, store: Store, host?: string): MessageContent {
  const content = readFields(request, "content");
  const [kind, ...more] = Object.keys(content);
  // Empty content gets past this check with an undefined kind, and is refused by the last branch
  // below.
  check(more.length === 0, "content must be of one kind");
  if (kind === "text") {
    const text = readText(content, kind);
    check(
      text === text.trim() && text.length <= LONGEST_TEXT,
      `text must be trimmed, and ${LONGEST_TEXT} characters at most`,
    );
  } else if (kind === "images" || kind === "files") {
    checkAttachments(readRecords(content, kind), store, host);
  } else if (kind === "audio") {
    checkAttachments([readFields(content, kind)], store, host);
  } else if (kind === "location") {
    const point = readFields(content, kind);
    check(
      Math.abs(readNumber(point, "lat")) <= 90 && Math.abs(readNumber(point, "lng")) <= 180,
      "location must be on earth",
    );
  } else if (kind === "phoneview") {
    readChoice(readFields(content, kind), "type", ["call", "sms"]);
  } else {
    check(kind === "negotiation", "content is of no kind that a user may send");
    checkMove(readFields(content, kind));
  }
  return content;
}
