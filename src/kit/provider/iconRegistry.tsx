import { createElement } from "react";
import type { Drawing, IconProvider, KitIconPack } from "../types";

const packs = new Map<string, KitIconPack["icons"]>();

export function createIconProvider(drawing: Drawing): IconProvider {
  return { render: (props) => createElement(drawing, props) };
}

/**
 * Registers a pack while it renders, so that everything rendered after it finds the new drawings. Icons on
 * screen follow because a pack only changes together with the theme.
 */
export function IconRegistry({ icons }: { icons: KitIconPack }): null {
  packs.set(icons.name, icons.icons);
  return null;
}

export function findIcon(name: string): IconProvider | undefined {
  return packs.get("icons")?.[name];
}
