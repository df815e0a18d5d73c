import sharp from "sharp";
import { afterAll, beforeAll, expect, it } from "vitest";
import { type RunningSandbox, startSandbox } from "../server.ts";
import { project } from "./geometry.ts";

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const SEA = "a9d5e5";

async function readColour(latitude: number, longitude: number, zoom: number): Promise<string> {
  const [x, y] = project(longitude, latitude).map((part) => part * 2 ** zoom) as [number, number];
  const address = `/sandbox/maps/light/${zoom}/${Math.floor(x)}/${Math.floor(y)}.png`;
  const answer = await fetch(sandbox.origin + address);
  const { data, info } = await sharp(Buffer.from(await answer.arrayBuffer()))
    .removeAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const start = (Math.floor((y % 1) * info.height) * info.width + Math.floor((x % 1) * info.width)) * 3;
  return data.subarray(start, start + 3).toString("hex");
}

it("shows every town on land and the sea beside it", async () => {
  const towns = sandbox.store.locations.filter(({ level, geography }) => level === 2 && geography !== null);
  const colours = await Promise.all(
    towns.map(async ({ slug, geography }) => [
      slug,
      await readColour(geography?.lat ?? 0, geography?.lng ?? 0, 12),
    ]),
  );
  expect(colours.filter(([, colour]) => colour === SEA)).toEqual([]);
  const offBeirut = [5, 7, 9, 12, 15].map((zoom) => readColour(33.93, 35.44, zoom));
  expect(new Set(await Promise.all(offBeirut))).toEqual(new Set([SEA]));
});

it("answers no tile outside of the world", async () => {
  const answers = ["light/2/4/0", "light/19/0/0", "blue/2/0/0"].map((tile) =>
    fetch(`${sandbox.origin}/sandbox/maps/${tile}.png`),
  );
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([404, 404, 404]);
});
