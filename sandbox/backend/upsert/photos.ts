/*
 * Turns the photos sent with an ad into stored pictures, taking over those the ad already has and
 * adopting fresh uploads by their address.
 */
import type { Ad, Category } from "../../store/index.ts";
import type { Body } from "../body.ts";
import type { Desk } from "../desk.ts";
import { refuse } from "./validate.ts";

interface SentPhoto {
  order_index?: number;
  external_id?: string;
  url?: string | null;
  id?: number | null;
}

const MOST_PHOTOS = 20;

/** The name under which a photo was uploaded, out of its address. */
const uploadNameOf = (address: string): string =>
  decodeURIComponent(address.split("?")[0]?.split("/").at(-1) ?? "");

/** Makes thumbnails of an uploaded photo possible; undefined when nothing was uploaded there. */
export function adoptUpload({ store }: Desk, address: string): number | undefined {
  // An address ending in "/temp/bike?x=1" gives "bike".
  const imageName = uploadNameOf(address);
  if (store.uploads.get(imageName) === undefined) {
    return undefined;
  }
  return store.pictures.put({ id: store.nextID(), kind: "upload", imageName }).id;
}

/**
 * An id counts only if the edited ad already holds that photo, so an id from elsewhere needs the
 * url of an upload or is refused. Photos without order_index count as 0, and the stable sort keeps
 * them in the order sent.
 */
export function checkPhotos(desk: Desk, body: Body, category: Category, edited: Ad | null): Ad["photos"] {
  const sent = Array.isArray(body.photos) ? (body.photos as SentPhoto[]) : [];
  if (sent.length === 0 && !category.roles.includes("allow_ad_without_photo")) {
    refuse("photos", "At least one photo is needed");
  }
  if (sent.length > MOST_PHOTOS) {
    refuse("photos", `At most ${MOST_PHOTOS} photos are taken`);
  }
  return sent
    .toSorted((first, second) => (first.order_index ?? 0) - (second.order_index ?? 0))
    .map(({ id, url, external_id }) => {
      const known = edited?.photos.find((photo) => photo.id === id)?.id;
      const picture = known ?? adoptUpload(desk, url ?? "");
      return picture === undefined
        ? refuse("photos", "A photo was not uploaded")
        : { id: picture, externalID: external_id ?? String(picture) };
    });
}
