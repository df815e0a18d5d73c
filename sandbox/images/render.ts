/*
 * Turns stored pictures into encoded image bytes and remembers the results. A request becomes a
 * key, keep looks it up, and only on a miss does the branch for that kind of picture run, ending
 * in encode. A banner asks thumbnail for its own photo on the way, so that photo is kept under a
 * key of its own.
 */
import type { Sharp } from "sharp";
import { loadSharp } from "../packages.ts";
import type { Picture, Store } from "../store/index.ts";
import { drawBanner, drawPortrait, drawSign, type Size } from "./drawings.ts";
import { orderPhoto } from "./studio.ts";

export type Format = "webp" | "jpeg" | "png";

const KEPT = 6000;
const SMALL_WIDTH = 240;

const encode = (picture: Sharp, format: Format): Promise<Buffer> =>
  (format === "webp"
    ? picture.webp({ quality: 82, effort: 2 })
    : format === "png"
      ? picture.png()
      : picture.jpeg({ quality: 84 })
  ).toBuffer();

/**
 * In the same 4:3 shape as the frame that drawBanner puts it in.
 */
const BANNER_PHOTO = { width: 400, height: 300 };

/** Photos that look the same are taken once. */
const keyOf = (picture: Picture): string =>
  picture.kind === "photo"
    ? [picture.subject, picture.colour, picture.variant, picture.side].join()
    : String(picture.id);

/** Draws pictures in the size asked for and keeps the last ones. */
export class Renderer {
  readonly #store: Store;
  readonly #kept = new Map<string, Promise<Buffer>>();

  constructor(store: Store) {
    this.#store = store;
  }

  thumbnail(picture: Picture, size: Size, format: Format): Promise<Buffer> {
    // Size and format belong to the key, since each combination has its own bytes.
    const key = `${keyOf(picture)}/${size.width}x${size.height}.${format}`;
    return this.keep(key, async () => {
      switch (picture.kind) {
        case "upload":
          return this.#shrink(picture.imageName, size, format);
        case "photo":
          // The studio hands back bare pixels, three bytes each, so sharp has to be told their
          // width, height and channels.
          return orderPhoto(picture, size, key, (pixels) =>
            encode(loadSharp()(pixels, { raw: { ...size, channels: 3 } }), format),
          );
        case "portrait":
          return this.vector(drawPortrait(picture.object, picture.id, size), format);
        case "sign":
          return this.vector(await drawSign(picture.name, picture.object, picture.id, size), format);
        case "banner": {
          const photo = await this.thumbnail(
            { id: picture.id, kind: "photo", ...picture.photo, side: 0 },
            BANNER_PHOTO,
            "jpeg",
          );
          return this.vector(await drawBanner(picture, photo, size), format);
        }
      }
    });
  }

  vector(drawing: string, format: Format): Promise<Buffer> {
    return encode(loadSharp()(Buffer.from(drawing)), format);
  }

  keep(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
    const known = this.#kept.get(key);
    // The promise is kept rather than its result, so requests that arrive while a picture is still
    // being made wait for the same work.
    const picture = known ?? make();
    // Taken out and put back, so that the first in the list is the one nobody asked for longest.
    this.#kept.delete(key);
    this.#kept.set(key, picture);
    if (this.#kept.size > KEPT) {
      // A Map lists its keys in order of insertion, so the first is the least recently used. One
      // call adds at most one key, so removing one is enough.
      const [oldest = ""] = this.#kept.keys();
      this.#kept.delete(oldest);
    }
    return picture;
  }

  #shrink(imageName: string, size: Size, format: Format): Promise<Buffer> {
    const content = Buffer.from(this.#store.uploads.get(imageName)?.content ?? "", "base64");
    // Small sizes are filled and cropped; larger ones keep the whole picture within the limits, so
    // a 1000x2000 upload asked for at 400x300 comes out as 150x300. The rotate call before it
    // applies the camera's orientation, so that the resize works on the upright picture.
    const fit = size.width <= SMALL_WIDTH ? "cover" : "inside";
    return encode(
      loadSharp()(content)
        .rotate()
        .resize({ ...size, fit }),
      format,
    );
  }
}
