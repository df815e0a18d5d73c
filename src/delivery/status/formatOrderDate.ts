import { formatTimestamp, i18n, isRTLLanguage } from "src/core";

/** Arabic has no short names for months. Without a time the line is empty. */
export const formatOrderDate = (seconds: number | undefined): string =>
  seconds
    ? formatTimestamp(
        seconds * 1000,
        isRTLLanguage(i18n.language) ? "dd MMMM yy - hh:mma" : "dd MMM yy - hh:mma",
      )
    : "";
