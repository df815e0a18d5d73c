import { FilterValues } from "src/core";
import {
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  NotTogetherFilter,
  QueryFilter,
  RefinementFilter,
  type SearchSlot,
  type SerializedFilter,
  type SlotRules,
} from "src/search/engine";

const EXCLUSIONS: readonly string[] = [ExclusionFilter.TYPE_NAME, ExclusionRefinementFilter.TYPE_NAME];

/** In the words of one filter: of promoted ads only those with the very words, or all but these. */
function narrowPromotion(filter: SerializedFilter, exactly: SerializedFilter): SerializedFilter[] {
  const { type, attribute, key, value } = filter;
  if (attribute !== FilterValues.product) {
    return [filter];
  }
  if (type === ExactFilter.TYPE_NAME) {
    return [filter, exactly];
  }
  const products = new RefinementFilter({ attribute, value: [value].flat() as string[] }).serialize();
  return EXCLUSIONS.includes(type)
    ? [new NotTogetherFilter({ attribute, key, value: [products, exactly] }).serialize()]
    : [filter];
}

/** Elite and featured ads that only nearly meet a typed text stand among the ordinary ones, behind all that have its words. */
export function promoteOnlyExactMatches({ default: rule, ...rules }: SlotRules, text: string): SlotRules {
  // Takes the place of the search's own text, which similar words meet, too.
  const exactly = new QueryFilter({ value: text }).serialize();
  const narrow = (slot: SearchSlot): SearchSlot => ({
    ...slot,
    filters: slot.filters?.flatMap((filter) => narrowPromotion(filter, exactly)),
  });
  return { ...rules, default: rule && { ...rule, slots: rule.slots.map(narrow) } };
}
