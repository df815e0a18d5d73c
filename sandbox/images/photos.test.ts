/*
 * Checks the sample pictures against one running sandbox, which both tests share: first the stored
 * subjects by name, then real thumbnails fetched over HTTP and measured by their pixels.
 */
import { afterAll, expect, test } from "vitest";
import { loadSharp } from "../packages.ts";
import { startSandbox } from "../server.ts";
import { SUBJECTS } from "./scenes/index.ts";

const sandbox = await startSandbox();
afterAll(() => sandbox.close());

test("every photo of the sample data has a subject that can be drawn", () => {
  const subjects = sandbox.store.pictures
    .all()
    .flatMap((picture) => (picture.kind === "photo" ? [picture.subject] : []));
  expect([...new Set(subjects)].filter((subject) => !SUBJECTS.has(subject))).toEqual([]);
});

test("a car's gallery shows it in its own colour, from several sides", async () => {
  const RED = "6";
  const car = sandbox.store.ads
    .all()
    .find(
      ({ extraFields, photos }) => extraFields.body_type && extraFields.color === RED && photos.length > 1,
    );
  const files = await Promise.all(
    (car?.photos ?? []).map(async ({ id }) =>
      Buffer.from(await (await fetch(`${sandbox.origin}/thumbnails/${id}-120x90.webp`)).arrayBuffer()),
    ),
  );
  // Hex strings are compared because a Set tells buffers apart by identity, not content. If no car
  // matches, 0 meets undefined and the test fails.
  expect(new Set(files.map((file) => file.toString("hex"))).size).toBe(car?.photos.length);

  // A patch from the middle of the 120x90 picture, where the car's body should be; grey or white
  // there would give red and green alike.
  const middle = await loadSharp()(files[0]).extract({ left: 40, top: 42, width: 40, height: 10 }).toBuffer();
  const [red, green] = (await loadSharp()(middle).stats()).channels.map(({ mean }) => mean);
  expect(red).toBeGreaterThan(2 * (green ?? 0));
});
