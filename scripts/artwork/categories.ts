import { liftDarkColours } from "./harmonise.ts";
import { box, ink, object, svg } from "./shapes.ts";

/** One picture for both colour schemes: the plate lets a little of the screen through. */
const plate = '<rect width="48" height="48" rx="14" fill="#6f86a8" fill-opacity=".140"/>';

const lit = (...placing: Parameters<typeof object>) => liftDarkColours(object(...placing));

const one = (name: string, size = 36) =>
  svg(48, 48, plate, lit(name, (48 - size) / 2, (48 - size) / 2, size));

const two = (back: string, front: string) => svg(48, 48, plate, lit(back, 4, 4, 30), lit(front, 21, 21, 24));

const tiles = [
  [11, 11, ink.red],
  [26, 11, ink.yellow],
  [11, 26, ink.blue],
  [26, 26, ink.green],
] as const;

/** By file name. */
export const sharedCategories = {
  animals: one("horse"),
  pets: one("cat"),
  bikes: one("motorcycle"),
  "sporting-goods-bikes": one("bicycle"),
  "sports-equipment": one("tennis", 34),
  "books-sports-hobbies": one("books", 34),
  "hobbies-music-art-books": one("guitar"),
  "business-industrial-agriculture": one("tractor"),
  "business-industrial": one("building-construction", 34),
  "electronics-home-appliances": one("television"),
  "fashion-beauty": one("dress"),
  "furniture-home-decor": one("couch-and-lamp"),
  "home-garden": one("potted-plant"),
  "home-furniture-decor": one("bed"),
  jobs: one("necktie", 32),
  "jobs-services": two("briefcase", "wrench"),
  kids: one("kite", 34),
  "kids-babies": one("baby-bottle", 34),
  mobiles: one("mobile-phone", 34),
  "mobile-phones-tablets-accessories-numbers": two("mobile-phone", "telephone-receiver"),
  "mobile-phones-accessories": one("headphone", 34),
  property: one("house"),
  "property-for-rent": two("house", "key"),
  "property-for-sale": two("house", "label"),
  services: one("toolbox"),
  vehicles: one("sport-utility-vehicle"),
} as const;

export const editionCategories = {
  pets: one("dog"),
  "books-sports-hobbies": two("books", "soccer-ball"),
  hobbies: two("guitar", "artist-palette"),
  "business-industrial": one("factory", 34),
  electronics: two("laptop", "camera"),
  "fashion-beauty": two("dress", "high-heeled-shoe"),
  furniture: two("chair", "potted-plant"),
  jobs: one("briefcase", 34),
  "kids-babies": one("teddy-bear"),
  mobiles: two("mobile-phone", "headphone"),
  properties: one("house-with-garden", 38),
  services: one("hammer-and-wrench", 34),
  vehicles: one("automobile"),
} as const;

export const grid = svg(48, 48, plate, ...tiles.map(([x, y, colour]) => box(x, y, 11, 11, 3.5, colour)));
