import type { Coordinates, SearchParams } from "src/domain";
import {
  ExactFilter,
  ExclusionFilter,
  type SearchSlot,
  type SerializedFilter,
  type SortOption,
} from "src/search/engine";
import {
  compact,
  createCircleFilters,
  createLocationExclusionFilter,
  createOutsideCircleFilter,
  createProductFilter,
  type ProductType,
} from "./filters";
import { getFallbackSlotRadii } from "./radii";

interface SlotInput {
  product?: ProductType;
  counted?: boolean;
  sort?: SortOption;
}

interface RingsInput extends SlotInput {
  radii: readonly number[];
  coordinates: Coordinates;
  /** The ring before the first one ends here. */
  startRadius?: number;
}

export function createSlot(
  { product, counted = false, sort }: SlotInput,
  ...filters: readonly (SerializedFilter | undefined)[]
): SearchSlot {
  return {
    filters: compact(product && createProductFilter(product), ...filters),
    counted,
    ...(sort ? { sort } : {}),
  };
}

/** One slot for each ring. */
export function createSlotsForRadius({
  radii,
  coordinates,
  startRadius = 0,
  ...slot
}: RingsInput): SearchSlot[] {
  return radii.map((radius, index) =>
    createSlot(
      slot,
      ...createCircleFilters(coordinates, radius, index === 0 ? startRadius : radii[index - 1]),
    ),
  );
}

const withFilter = (slot: SearchSlot, filter: SerializedFilter | undefined): SearchSlot => ({
  ...slot,
  filters: compact(...(slot.filters ?? []), filter),
});

/** Rings that leave the ads of the chosen place itself out. */
export function createSlotsForRadiiWithoutLocation(
  input: RingsInput,
  searchParams: SearchParams,
): SearchSlot[] {
  const exclusion = createLocationExclusionFilter(searchParams);
  return createSlotsForRadius(input).map((slot) => withFilter(slot, exclusion));
}

/**
 * Wide rings, then everything behind them. The place's own ads can lie in any of them: when they have no coordinates,
 * or when the rings are centred on a device far from the place.
 */
export function createFallbackSlots(
  { coordinates, startRadius, product, sort }: Omit<RingsInput, "radii">,
  searchParams: SearchParams,
): SearchSlot[] {
  const radii = getFallbackSlotRadii();
  const exclusion = createLocationExclusionFilter(searchParams);
  return [
    ...createSlotsForRadius({ radii, coordinates, startRadius, product, sort }),
    createSlot({ product, sort }, createOutsideCircleFilter(coordinates, radii.at(-1) ?? 0)),
  ].map((slot) => withFilter(slot, exclusion));
}

/** The ads of the parent outside the place, then those of the grandparent outside the parent, and so on. */
export function computeLocationHierarchyFallbackSlots(
  { location }: SearchParams,
  { product, sort }: SlotInput,
): SearchSlot[] {
  const hierarchy = location?.hierarchy ?? [];
  const level = (index: number) => ({
    attribute: `location.lvl${hierarchy[index]?.level}.externalID`,
    value: hierarchy[index]?.externalID,
  });
  return hierarchy
    .slice(1)
    .map((_, parent) => ({
      filters: compact(
        new ExclusionFilter(level(parent + 1)).serialize(),
        new ExactFilter(level(parent)).serialize(),
        product && createProductFilter(product),
      ),
      counted: false,
      ...(sort ? { sort } : {}),
    }))
    .reverse();
}
