import { createDrawing, type Drawing } from "src/kit";
import { ColorScheme } from "../colorScheme";
import { DrawingGroup } from "./deferred";
import { deferredNames } from "./drawings/names.generated";
import { createGlyph } from "./glyph";
import { inDark } from "./tones";

type Texts = Promise<{ drawings: Readonly<Record<string, string>> }>;

const readers = {
  features: (): Texts => import("./drawings/features.generated"),
  status: (): Texts => import("./drawings/status.generated"),
  emptyStates: (): Texts => import("./drawings/emptyStates.generated"),
  products: (): Texts => import("./drawings/products.generated"),
  shared: (): Texts => import("./drawings/shared.generated"),
  flags: (): Texts => import("./drawings/flags.generated"),
};
type GroupName = keyof typeof readers;

function createGroup(group: GroupName, create: (text: string) => Drawing): Record<string, Drawing> {
  const drawings = new DrawingGroup(async () => {
    const texts = Object.entries((await readers[group]()).drawings);
    return Object.fromEntries(texts.map(([name, text]) => [name, create(text)]));
  });
  return Object.fromEntries(deferredNames[group].map((name) => [name, drawings.create(name)]));
}

const inBothSchemes = (group: GroupName) => ({
  [ColorScheme.LIGHT]: createGroup(group, createDrawing),
  [ColorScheme.DARK]: createGroup(group, (text) => createDrawing(inDark(text))),
});

export const featureGlyphs = createGroup("features", createGlyph);
export const flags = createGroup("flags", createDrawing);
export const sharedPictures = inBothSchemes("shared");

const status = inBothSchemes("status");
const emptyStates = inBothSchemes("emptyStates");
const products = inBothSchemes("products");

export const editionPictures = {
  [ColorScheme.LIGHT]: { ...status.light, ...emptyStates.light, ...products.light },
  [ColorScheme.DARK]: { ...status.dark, ...emptyStates.dark, ...products.dark },
};

/** Fetches every drawing that isn't here yet, so that each shows at once, even after the connection is lost. */
export async function fetchDrawings(): Promise<void> {
  await Promise.allSettled(Object.values(readers).map((read) => read()));
}
