import type { Tables } from "../tables.ts";
import type { Location } from "../types.ts";
import { AdFactory, createAds, type Seller } from "./ads/index.ts";
import { type AgencySeed, createAgencies } from "./agencies.ts";
import { createCategories } from "./categories.ts";
import { createFields } from "./fields.ts";
import { fillAgencyAds } from "./histories/agencyAds.ts";
import { markAdsThatWereLive } from "./histories/audience.ts";
import { shareCredits } from "./histories/credits.ts";
import { furnish } from "./histories/index.ts";
import { fillLongHistory } from "./histories/ownAds.ts";
import { fillResults } from "./histories/results.ts";
import { BANNER_PICTURES } from "./homeBanners.ts";
import { createLocations } from "./locations.ts";
import { KNOWN_PEOPLE, type KnownPerson, People } from "./people.ts";
import { drawPortraits } from "./pictures.ts";
import { chooseSettings } from "./profiles.ts";
import { Random } from "./random.ts";

interface SampleOptions {
  seed: number;
  /** Milliseconds since 1970: the dates of all records hang on it. */
  now: number;
  origin: string;
}

const PRIVATE_SELLERS = 120;

const sellersOf = ({ agents, users, agency }: AgencySeed): Seller[] =>
  users.map((user, index) => ({
    user,
    agencyExternalID: agency.externalID,
    agentExternalID: agents[index]?.externalID ?? null,
  }));

/** A marketplace as it looks after some good weeks: places, categories, people, companies and what they sell. */
export function fillWithSamples(tables: Tables, { seed, now, origin }: SampleOptions): void {
  const random = new Random(seed);
  const people = new People(random, now);

  const categories = createCategories();
  const idOfSlug = new Map(categories.map(({ category }) => [category.slug, category.id]));
  const places = createLocations().map(({ closedCategory, ...place }): Location => {
    const closed = closedCategory === undefined ? undefined : idOfSlug.get(closedCategory);
    return closed === undefined ? place : { ...place, disabledCategoryIDs: [closed] };
  });

  const known = Object.fromEntries(
    Object.entries(KNOWN_PEOPLE).map(([key, changes]) => [key, people.create(changes)]),
  ) as Record<KnownPerson, ReturnType<People["create"]>>;
  const crowd = Array.from({ length: PRIVATE_SELLERS }, (_, index) => {
    const name = people.name();
    const email = `${name.toLowerCase().replace(" ", ".")}${index + 1}@example.com`;
    return people.create({ name, email, isVerified: random.chance(0.3) });
  });

  const agencies = createAgencies(
    random,
    people,
    now,
    { homes: "95", cars: String(idOfSlug.get("vehicles")) },
    [
      { owner: known.agencyOwner, agent: known.agencyAgent, hasCredits: true },
      { owner: known.quotaOwner, agent: known.quotaAgent, hasCredits: false },
      { owner: known.ownerWithoutAdmin, hasCredits: false },
    ],
  );
  const professionals = {
    homes: agencies.filter(({ kind }) => kind === "homes").flatMap(sellersOf),
    cars: agencies.filter(({ kind }) => kind === "cars").flatMap(sellersOf),
  };

  const sellers = crowd.map((user) => ({ user, agencyExternalID: null, agentExternalID: null }));
  const factory = new AdFactory(random, Math.floor(now / 1000), origin);
  const ads = createAds({
    random,
    factory,
    categories,
    places,
    sellers,
    agencySellers: ({ path: [top], category }) =>
      top?.slug === "properties"
        ? professionals.homes
        : category.slug.startsWith("cars-for-sale")
          ? professionals.cars
          : [],
  });

  const agents = agencies.flatMap(({ users }) => users);
  const portrayed = [
    known.seller,
    known.agencyOwner,
    known.agencyAgent,
    ...random.some([...crowd, ...agents], 90),
  ];
  for (const picture of [...BANNER_PICTURES, ...drawPortraits(random, [...new Set(portrayed)])]) {
    tables.pictures.put(picture);
  }

  for (const { category } of categories) tables.categories.put(category);
  for (const field of createFields(categories)) tables.fields.put(field);
  for (const place of places) tables.locations.put(place);
  for (const user of [...Object.values(known), ...crowd, ...agents]) {
    if (tables.users.get(user.externalID) === undefined) tables.users.create(user);
  }
  for (const { agency, agents, logo } of agencies) {
    tables.agencies.put(agency);
    tables.pictures.put(logo);
    for (const agent of agents) tables.agents.put(agent);
  }
  for (const ad of ads) tables.ads.put(ad);
  const scene = { tables, random, now, origin, factory, categories, known };
  furnish(scene);
  chooseSettings(tables, [known.newcomer, known.nameless]);
  fillResults(scene, sellers);
  shareCredits(scene);
  fillAgencyAds(scene);
  fillLongHistory(scene);
  markAdsThatWereLive(scene);
  for (const picture of factory.pictures) tables.pictures.put(picture);
}
