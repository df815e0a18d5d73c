type VersionOperator = "<" | ">" | "<=" | ">=" | "=";

const operators: Readonly<Record<VersionOperator, (order: number) => boolean>> = {
  "<": (order) => order < 0,
  ">": (order) => order > 0,
  "<=": (order) => order <= 0,
  ">=": (order) => order >= 0,
  "=": (order) => order === 0,
};

export const isVersionOperator = (text: string): text is VersionOperator => Object.hasOwn(operators, text);

const toSegments = (version: string) =>
  version.split(".").map((segment) => Number.parseInt(segment, 10) || 0);

/** Compares dotted numbers from the left; a missing segment counts as 0. */
export function compareVersions(version: string, operator: VersionOperator, other: string): boolean {
  const segments = toSegments(version);
  const others = toSegments(other);
  const length = Math.max(segments.length, others.length);
  const differences = Array.from({ length }, (_, index) => (segments[index] ?? 0) - (others[index] ?? 0));
  return operators[operator](differences.find((difference) => difference !== 0) ?? 0);
}
