/** Where the cursor belongs in a text that its field has rewritten: between the same characters as when it was typed. */
export const placeCursor = (typed: string, cursor: number, shown: string): number =>
  shown.startsWith(typed.slice(0, cursor)) ? cursor : Math.max(0, shown.length - typed.length + cursor);
