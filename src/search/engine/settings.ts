/*
 * Fills the gaps in a caller's settings so that planners can read them without checks of their
 * own. `completeSettings` returns a new object and passes the slot rules down to
 * `completeSlotRules` and `completeRule`, which fill in each rule and slot. Types and values hang
 * together: the keys of `DEFAULTS` decide which settings `CompletedSettings` guarantees.
 */
import { SlotBorrowStrategy } from "./constants";
import { SearchConfigError } from "./errors";
import type { AttributeList, SearchSettings, SearchSlot, SlotRule, SlotRules } from "./types";

/**
 * Hides the built-in `Required` in this module. It works on chosen keys and rules out null as well
 * as undefined.
 */
type Required<Key extends keyof SearchSettings> = { [Name in Key]-?: NonNullable<SearchSettings[Name]> };

/** A job's settings with the library's defaults for what the caller left out. */
export interface CompletedSettings
  extends Omit<SearchSettings, keyof Defaults>,
    Required<keyof Defaults>,
    Pick<SearchSettings, "sort"> {}

const DEFAULTS = {
  hitsPerPage: 20,
  maxValuesPerFacet: 100,
  facets: [],
  exhaustiveNbHits: true,
  attributesToRetrieve: "*" as AttributeList,
  attributesToHighlight: [],
  randomSeed: 1,
  collapseOptions: {},
  ignoreNotEnoughHits: false,
  facetsMergeSchema: {},
} satisfies SearchSettings;

/**
 * A key added to `DEFAULTS` becomes required in `CompletedSettings`, so `completeSettings` no
 * longer compiles until it fills that key.
 */
type Defaults = typeof DEFAULTS;

const RULE_DEFAULTS = { borrowStrategy: SlotBorrowStrategy.FROM_FOLLOWING };
/**
 * A null `sort` lets the slot fall back to the sort of the job.
 */
const SLOT_DEFAULTS: SearchSlot = { filters: [], counted: true, sort: null };

function completeRule(rule: SlotRule): SlotRule {
  // Checked before `map`, so a missing list gives a configuration error and not a `TypeError`. An
  // empty list passes.
  if (!rule.slots) {
    throw new SearchConfigError("A slot rule needs a list of slots");
  }
  return {
    ...RULE_DEFAULTS,
    ...rule,
    slots: rule.slots.map((slot) => ({ ...SLOT_DEFAULTS, ...slot })),
  };
}

function completeSlotRules(slotRules: SlotRules | null | undefined): SlotRules {
  return {
    activeFor: slotRules?.activeFor ?? null,
    ...(slotRules?.default ? { default: completeRule(slotRules.default) } : {}),
  };
}

export function completeSettings(settings: SearchSettings): CompletedSettings {
  // With `??` a caller's 0 or false stays, so `hitsPerPage` 0 remains 0; with `||` it gives way,
  // so `randomSeed` 0 becomes 1.
  return {
    ...settings,
    hitsPerPage: settings.hitsPerPage ?? DEFAULTS.hitsPerPage,
    maxValuesPerFacet: settings.maxValuesPerFacet ?? DEFAULTS.maxValuesPerFacet,
    facets: settings.facets || [...DEFAULTS.facets],
    exhaustiveNbHits: settings.exhaustiveNbHits ?? DEFAULTS.exhaustiveNbHits,
    attributesToRetrieve: settings.attributesToRetrieve ?? DEFAULTS.attributesToRetrieve,
    attributesToHighlight: settings.attributesToHighlight ?? [...DEFAULTS.attributesToHighlight],
    sort: settings.sort || null,
    randomSeed: settings.randomSeed || DEFAULTS.randomSeed,
    collapseOptions: settings.collapseOptions ?? DEFAULTS.collapseOptions,
    activeSlotRule: settings.activeSlotRule || null,
    slotRules: completeSlotRules(settings.slotRules),
    chainGroups: settings.chainGroups || null,
    ignoreNotEnoughHits: settings.ignoreNotEnoughHits ?? DEFAULTS.ignoreNotEnoughHits,
    facetsMergeSchema: settings.facetsMergeSchema || { ...DEFAULTS.facetsMergeSchema },
  };
}
