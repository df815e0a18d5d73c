export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;

const judge = (value: number, limit: number, unit: string) =>
  `   ${value <= limit ? "within" : "OVER"} the limit of ${limit}${unit}`;

export const print = (name: string, value: number, unit = "", limit?: number) =>
  console.log(
    name.padEnd(48) +
      `${Math.round(value)}${unit}`.padStart(10) +
      (limit === undefined ? "" : judge(value, limit, unit)),
  );
