import type { Category } from "../types.ts";
import { CATEGORY_TREE, type CategorySeed } from "./categoryTree.ts";

export interface PlantedCategory {
  category: Category;
  seed: CategorySeed;
  /** From the top level down to itself. */
  path: Category[];
}

const FIRST_ID = 101;
const text = ([en, ar]: [string, string]) => ({ en, ar });

/** The tree as one list, each parent before its children. */
export function createCategories(): PlantedCategory[] {
  const planted: PlantedCategory[] = [];

  const plant = (seeds: CategorySeed[], above: Category[]): void => {
    seeds.forEach((seed, index) => {
      const id = seed.externalID === undefined ? FIRST_ID + planted.length : Number(seed.externalID);
      const category: Category = {
        id,
        externalID: String(id),
        parentID: above.at(-1)?.id ?? null,
        level: above.length,
        slug: seed.slug,
        name: text(seed.name),
        nameShort: seed.short ? text(seed.short) : null,
        displayPriority: index + 1,
        roles: seed.roles ?? [],
        purpose: seed.purpose ?? "for-sale",
        locationDepthLimits: seed.locationDepthLimits ?? null,
        configurations: seed.configurations ?? {},
      };
      const path = [...above, category];
      planted.push({ category, seed, path });
      plant(seed.children ?? [], path);
    });
  };

  plant(CATEGORY_TREE, []);
  return planted;
}
