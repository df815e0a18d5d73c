/*
 * Serves map tiles as PNG pictures and the place names as JSON. A tile request is checked first,
 * then looked up by scheme, zoom, x and y; one that isn't kept is drawn, and sharp turns the
 * drawing into a PNG.
 */
import { Hono } from "hono";
import { loadSharp } from "../packages.ts";
import type { Sandbox } from "../sandbox.ts";
import { drawTile, type MapContent } from "./drawTile.ts";
import { palettes } from "./palettes.ts";
import { createPlaceList } from "./places.ts";
import { createRoads } from "./roads.ts";
import { createQuarters } from "./towns.ts";

const LAST_ZOOM = 18;
const KEPT = 3000;
const A_DAY = "public, max-age=86400";

/** The map: pictures of its tiles, and the names on it. */
export function mapRoutes({ store }: Sandbox): Hono {
  const tiles = new Map<string, Promise<Buffer>>();
  let known: MapContent | undefined;

  const readContent = (): MapContent => {
    const locations = store.locations.all();
    // Built with the first tile drawn and then reused, so places changed later don't move the
    // roads.
    known ??= { roads: createRoads(locations), quarters: createQuarters(locations) };
    return known;
  };
  const keep = (key: string, make: () => Promise<Buffer>): Promise<Buffer> => {
    // Keeping the promise instead of the finished picture lets requests that arrive during the
    // drawing share it. Setting a known key again doesn't move it, so the tile added first is
    // dropped, not the least used.
    const tile = tiles.get(key) ?? make();
    tiles.set(key, tile);
    const [oldest = ""] = tiles.size > KEPT ? tiles.keys() : [];
    tiles.delete(oldest);
    return tile;
  };

  const app = new Hono();
  app.get("/sandbox/maps/places.json", (context) => {
    context.header("cache-control", A_DAY);
    return context.json(createPlaceList(store.locations.all()));
  });
  app.get("/sandbox/maps/:scheme/:zoom{[0-9]+}/:x{[0-9]+}/:name{[0-9]+\\.png}", async (context) => {
    const { scheme, name, ...numbers } = context.req.param();
    const [zoom, x, y] = [Number(numbers.zoom), Number(numbers.x), Number.parseInt(name, 10)];
    const palette = palettes[scheme];
    // At zoom 2 there are 4 tiles each way, so x and y run from 0 to 3.
    if (!palette || zoom > LAST_ZOOM || Math.max(x, y) >= 2 ** zoom) {
      return context.notFound();
    }
    const tile = await keep(`${scheme}/${zoom}/${x}/${y}`, () =>
      loadSharp()(Buffer.from(drawTile({ zoom, x, y }, readContent(), palette)))
        .png({ compressionLevel: 6 })
        .toBuffer(),
    );
    return context.body(new Uint8Array(tile), 200, { "content-type": "image/png", "cache-control": A_DAY });
  });
  return app;
}
