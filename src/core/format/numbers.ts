const ABBREVIATIONS = [
  { size: 1e12, letter: "t" },
  { size: 1e9, letter: "b" },
  { size: 1e6, letter: "m" },
  { size: 1e3, letter: "k" },
] as const;

/** "0", "0.00" or "0.[00]": the decimals that always stand, and those that stand unless they are zero. */
const DECIMALS = /\.(0*)(?:\[(0+)\])?/;

/** Rounds the number as people read it: 1.005 becomes 1.01, although its binary value is a little less. */
function round(value: number, decimals: number): number {
  const shifted = Number(`${value}e${decimals}`);
  return Number.isNaN(shifted) ? value : Math.round(shifted) / 10 ** decimals;
}

function abbreviate(value: number, decimals: number): { value: number; letter: string } {
  // Looks at what the unit beneath would show, so that 999,999 reads "1.0m" and not "1000.0k".
  const found = ABBREVIATIONS.find(({ size }) => round(value / (size / 1000), decimals) >= 1000);
  return found ? { value: value / found.size, letter: found.letter } : { value, letter: "" };
}

const THOUSANDS = /\B(?=(\d{3})+$)/g;
/** Larger numbers turn into powers of ten. */
const LARGEST_FIXED = 1e21;

/** The platform's own number formats take a slow phone a tenth of a second to set up, while people wait for the first ads. */
function write(value: number, pattern: string, fixed: number, most: number): string {
  const digits = value < LARGEST_FIXED ? value.toFixed(most) : String(BigInt(value));
  const [whole = "", decimals = ""] = digits.split(".");
  const isGrouped = pattern === "" || pattern.includes(",");
  const shown = decimals.slice(0, fixed) + decimals.slice(fixed).replace(/0+$/, "");
  return (isGrouped ? whole.replace(THOUSANDS, ",") : whole) + (shown && `.${shown}`);
}

/**
 * Formats by a pattern: "0,0" groups thousands, ".[00]" adds up to two decimals, "a" abbreviates thousands, millions,
 * billions and trillions. What is no number gives the empty text.
 */
export function formatNumber(number: number, pattern = "0,0.[00]"): string {
  if (!Number.isFinite(number)) {
    return "";
  }
  const [, fixed = "", optional = ""] = DECIMALS.exec(pattern) ?? [];
  const most = fixed.length + optional.length;
  const isShort = pattern.includes("a");
  const { value, letter } = isShort
    ? abbreviate(Math.abs(number), most)
    : { value: Math.abs(number), letter: "" };
  const text = write(round(value, most), pattern, fixed.length, most);
  const sign = number < 0 && /[1-9]/.test(text) ? "-" : "";
  const blank = letter && pattern.includes(" a") ? " " : "";
  return sign + text + blank + letter;
}
