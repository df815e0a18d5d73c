/** Highlighted fragments of a search hit, with what stands between the marks. */
export const searchHitRegex = /<em>(.*?)<\/em>/g;

export const positiveNumberRegex = /^[0-9]*\.?[0-9]+$/;

export const urlPattern = /(?:https?|ftp):\/\/[\n\S]+/g;

/** Stands in descriptions where the marketplace took out a phone number. */
export const PHONE_MARKER = "[redacted phone number]";

const WRITTEN_PATTERN = /^\/(.*)\/([a-z]*)$/;

/** "/body/flags" becomes that pattern; any other text stays itself. Throws on a body or flags that are no pattern. */
export function regexFromString(text: string): RegExp | string {
  const [, body, flags] = WRITTEN_PATTERN.exec(text) ?? [];
  return body === undefined ? text : new RegExp(body, flags);
}

/** Puts a text into a pattern as it stands. */
export const escapeRegex = (text: string): string => text.replace(/[\\^$.*+?()[\]{}|/-]/g, "\\$&");
