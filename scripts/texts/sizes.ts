/**
 * About how many different texts each part of the app shows when it is complete.
 * A part far below its number has screens that were cut short.
 */
export const EXPECTED_SIZES: readonly (readonly [folders: string, texts: number])[] = [
  ["core", 20],
  ["domain", 34],
  ["api vendoro", 18],
  ["kit theme generic animations", 110],
  ["navigation", 20],
  ["tracking notifications", 3],
  ["app", 31],
  ["search", 34],
  ["categories locations", 28],
  ["filters", 41],
  ["listing dfp", 64],
  ["ad", 101],
  ["posting", 97],
  ["chat chatsdk", 150],
  ["login session", 112],
  ["account", 134],
  ["myads", 100],
  ["packages", 204],
  ["delivery", 142],
  ["verification", 83],
  ["protool", 240],
  ["explore", 34],
  ["modals screens", 162],
];
