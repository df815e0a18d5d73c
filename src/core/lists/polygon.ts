export type Position = readonly [latitude: number, longitude: number];

const VERTICES = 16;
const METERS_PER_DEGREE = 111_320;
const radians = (degrees: number): number => (degrees * Math.PI) / 180;

/** The point at a distance in metres and a bearing in degrees, exact enough for some tens of kilometres. */
function move([latitude, longitude]: Position, bearing: number, distance: number): Position {
  const north = (distance * Math.cos(radians(bearing))) / METERS_PER_DEGREE;
  const east = (distance * Math.sin(radians(bearing))) / (METERS_PER_DEGREE * Math.cos(radians(latitude)));
  return [latitude + north, longitude + east];
}

/**
 * The corners of the area within `distance` metres of the way from one position to another, which runs at `bearing`.
 * A way without length gives a circle.
 */
export function polygon(from: Position, to: Position, bearing: number, distance: number): Position[] {
  return Array.from({ length: VERTICES }, (_, index) =>
    move(index < VERTICES / 2 ? to : from, bearing - 90 + (index * 360) / VERTICES, distance),
  );
}
