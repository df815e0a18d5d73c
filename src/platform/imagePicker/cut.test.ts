import { expect, test } from "vitest";
import { moveCut, startCut, zoomCut } from "./cut.ts";

test("the cut stays inside the picture, however it is moved and enlarged", () => {
  const start = startCut({ width: 1200, height: 800 });
  expect(start).toMatchObject({ x: 200, y: 0, side: 800 });
  expect(moveCut(start, 900, -50)).toMatchObject({ x: 400, y: 0 });
  const close = zoomCut(start, 2);
  expect(close).toMatchObject({ x: 400, y: 200, side: 400 });
  expect(zoomCut(moveCut(close, 900, 900), 1)).toMatchObject({ x: 400, y: 0, side: 800 });
});
