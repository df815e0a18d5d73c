/*
 * Runs the steps that furnish the sample store, handing one `Scene` to each in a fixed order. The
 * steps return nothing and work together through the shared tables and the shared random source.
 */
import type { Tables } from "../../tables.ts";
import type { User } from "../../user.ts";
import type { AdFactory } from "../ads/index.ts";
import type { PlantedCategory } from "../categories.ts";
import type { KnownPerson } from "../people.ts";
import type { Random } from "../random.ts";
import { sellAbroad } from "./abroad.ts";
import { fillAccounts } from "./accounts.ts";
import { hireInTwoAgencies, trade } from "./business.ts";
import { spendFreeAds } from "./freeAds.ts";
import { addOddFilters } from "./oddFilters.ts";
import { addOlderOwnAds, fillOwnAds } from "./ownAds.ts";
import { buyPackages } from "./purchases.ts";
import { offerRarities } from "./rarities.ts";
import { addOddCategories, saveSearches } from "./searching.ts";

/**
 * All that a step may need; `known` must have a user for every `KnownPerson`, as steps read them
 * without checking.
 */
export interface Scene {
  tables: Tables;
  random: Random;
  /** Milliseconds since 1970. */
  now: number;
  origin: string;
  factory: AdFactory;
  categories: readonly PlantedCategory[];
  known: Record<KnownPerson, User>;
}

/** Gives the known people ads in every state, purchases, messages and deliveries. */
export function furnish(scene: Scene): void {
  // Order matters: `fillAccounts` and `trade` choose among the ads present at that moment, so ads
  // added later, as by `addOlderOwnAds`, cannot turn up in their picks.
  sellAbroad(scene);
  fillOwnAds(scene);
  buyPackages(scene);
  spendFreeAds(scene);
  fillAccounts(scene);
  trade(scene);
  hireInTwoAgencies(scene);
  offerRarities(scene);
  addOddCategories(scene);
  addOddFilters(scene);
  saveSearches(scene);
  addOlderOwnAds(scene);
}
