/*
 * Gives each category of a tree its displayName, from the short name or else the full one.
 */
import { asList } from "../lists";
import type { Category, CategoryDocument } from "../types";

export const transformCategory = ({ nameShort, children, ...category }: CategoryDocument): Category => ({
  ...category,
  displayName: nameShort ?? category.name,
  children: asList(children).map(transformCategory),
});
