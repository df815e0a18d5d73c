export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;

/** The names of the figures that were over their limits. */
export const missed: string[] = [];

/** The last name that was not indented: the indented ones belong to it. */
let heading = "";

export function print(name: string, value: number, unit = "", limit?: number): void {
  heading = name.startsWith(" ") ? heading : name;
  const isOver = limit !== undefined && value > limit;
  const verdict = limit === undefined ? "" : `   ${isOver ? "OVER" : "within"} the limit of ${limit}${unit}`;
  console.log(name.padEnd(48) + `${Math.round(value)}${unit}`.padStart(10) + verdict);
  if (isOver) {
    missed.push(name === heading ? name : `${heading}, ${name.trim()}`);
  }
}
