import { refuse } from "./errors.ts";

/** Wrong, missing, added and (as one error) swapped letters between two words; gives up above `most`. */
export function countErrors(one: string, other: string, most: number, transpositions: boolean): number {
  if (Math.abs(one.length - other.length) > most) {
    return most + 1;
  }
  let beforeLast: number[] = [];
  let last = Array.from({ length: other.length + 1 }, (_, index) => index);
  for (let row = 1; row <= one.length; row += 1) {
    const current = [row];
    for (let column = 1; column <= other.length; column += 1) {
      const isSame = one[row - 1] === other[column - 1];
      let errors = Math.min(
        (last[column] ?? 0) + 1,
        (current[column - 1] ?? 0) + 1,
        (last[column - 1] ?? 0) + (isSame ? 0 : 1),
      );
      if (
        transpositions &&
        row > 1 &&
        column > 1 &&
        one[row - 1] === other[column - 2] &&
        one[row - 2] === other[column - 1]
      ) {
        errors = Math.min(errors, (beforeLast[column - 2] ?? 0) + 1);
      }
      current.push(errors);
    }
    if (Math.min(...current) > most) {
      return most + 1;
    }
    [beforeLast, last] = [last, current];
  }
  return last[other.length] ?? 0;
}

/** How many errors a word may have: a number, or by its length as in "AUTO:3,6". */
export function readFuzziness(fuzziness: unknown): (word: string) => number {
  if (fuzziness === undefined) {
    return () => 0;
  }
  const [, low = "3", high = "6"] = /^AUTO(?::(\d+),(\d+))?$/.exec(String(fuzziness)) ?? [];
  if (String(fuzziness).startsWith("AUTO")) {
    return ({ length }) => (length < Number(low) ? 0 : length < Number(high) ? 1 : 2);
  }
  const fixed = Number(fuzziness);
  return [0, 1, 2].includes(fixed) ? () => fixed : refuse(`Invalid fuzziness [${fuzziness}]`);
}
