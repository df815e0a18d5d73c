/** With such a key, the others are the browser's: Alt and an arrow go back, Ctrl and plus enlarge the page. */
export const isForBrowser = ({
  altKey,
  ctrlKey,
  metaKey,
}: Record<"altKey" | "ctrlKey" | "metaKey", boolean>) => altKey || ctrlKey || metaKey;
