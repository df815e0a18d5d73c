export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;

export const print = (name: string, value: string, limit?: string) =>
  console.log(`${name.padEnd(48)}${value.padStart(10)}${limit ? `   (limit ${limit})` : ""}`);
