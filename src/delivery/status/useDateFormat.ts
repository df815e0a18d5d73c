import { formatTimestamp, isRTLLanguage, useI18n } from "src/core";

/** Arabic has no short names for months. Without a time the line is empty. */
export function useDateFormat(seconds: number | null | undefined): string {
  const pattern = isRTLLanguage(useI18n().language) ? "dd MMMM yy - hh:mma" : "dd MMM yy - hh:mma";
  return seconds ? formatTimestamp(seconds * 1000, pattern) : "";
}
