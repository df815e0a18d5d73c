/** How far most rows have moved: a single one may leave its place alone, as a chat does that gets a message. */
export const findCommonMove = (moves: readonly number[]): number =>
  [...moves].sort((one, other) => one - other)[moves.length >> 1] ?? 0;
