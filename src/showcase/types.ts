import type { ComponentType } from "react";

/**
 * A page of the showcase: a file in `pages/` whose default export is one of these. The file's name gives the
 * page its place in the order, so begin it with a number: `50-pictures.tsx`.
 */
export interface ShowcasePage {
  title: string;
  Content: ComponentType;
}
