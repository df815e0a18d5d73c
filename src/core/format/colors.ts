type ARGBColor = [alpha: number, red: number, green: number, blue: number];

const HEX_COLOR = /^#?(?:[0-9a-f]{3,4}|[0-9a-f]{6}|[0-9a-f]{8})$/i;

/** "#rgb", "#rgba", "#rrggbb" or "#rrggbbaa", with or without "#". */
export function convertHexToARGB(color: string): ARGBColor {
  if (typeof color !== "string" || !HEX_COLOR.test(color)) {
    throw new TypeError("Expected a valid hex string");
  }
  const digits = color.replace("#", "");
  const pairs = digits.length < 6 ? [...digits].map((digit) => digit + digit) : (digits.match(/../g) ?? []);
  const [red = 0, green = 0, blue = 0, alpha = 255] = pairs.map((pair) => Number.parseInt(pair, 16));
  return [alpha, red, green, blue];
}
