/*
 * Puts the catalogue's categories, fields and locations into one language for the app. Names that
 * are stored in both languages are reduced to the wanted one, and the rest of a record is mostly
 * passed on. Categories come as a whole tree with counts of active ads, a location as a single
 * place with the path that leads to it.
 */
import type {
  CategoryDocument,
  CategoryFieldDocument,
  LocationDocument,
  LocationReference,
} from "src/domain";
import type { Category, CategoryField, FieldChoice, Location } from "../../store/index.ts";
import type { Desk } from "../desk.ts";
import type { Language } from "../language.ts";

/** How many active ads each category has, those below it included. */
function countActive({ store, catalogue }: Desk): Map<number, number> {
  const counts = new Map<number, number>();
  for (const ad of store.ads.all()) {
    if (ad.state === "active") {
      // An ad adds one to each category on its path. An active ad two levels down thus raises the
      // count of its own category and of both above it.
      for (const { id } of catalogue.categories.pathOf(ad.categoryID)) {
        counts.set(id, (counts.get(id) ?? 0) + 1);
      }
    }
  }
  return counts;
}

export function categoryDocuments(desk: Desk, language: Language): CategoryDocument[] {
  const counts = countActive(desk);
  // Calls itself for the children, so one call yields the whole branch. The translated names must
  // follow the spread, or the bilingual originals would overwrite them.
  const toDocument = (category: Category): CategoryDocument => ({
    ...category,
    name: category.name[language],
    nameShort: category.nameShort?.[language] ?? null,
    statistics: { activeCount: counts.get(category.id) ?? 0 },
    children: desk.catalogue.categories.childrenOf(category.id).map(toDocument),
  });
  // The categories without a parent are the roots of the tree.
  return desk.catalogue.categories.childrenOf(null).map(toDocument);
}

export function fieldDocument(field: CategoryField, language: Language): CategoryFieldDocument {
  // Copies each choice with its label replaced, so the stored choices keep both languages.
  const translate = (choices: FieldChoice[]) =>
    choices.map((choice) => ({ ...choice, label: choice.label[language] }));
  // Choices keep the keys of their lists, whereas the choices of a group are put under the single
  // key "all". A field without a placeholder gets undefined, which JSON drops.
  return {
    ...field,
    name: field.name[language],
    state: "active",
    placeholder: field.placeholder?.[language],
    choices: Object.fromEntries(Object.entries(field.choices).map(([key, list]) => [key, translate(list)])),
    choiceGroups: field.choiceGroups.map(({ label, displayPriority, choices }) => ({
      label: label[language],
      displayPriority,
      choices: { all: translate(choices) },
    })),
  };
}

/**
 * Takes the language first and returns a function of the place, so that it can be handed straight
 * to map for the hierarchy.
 */
const reference =
  (language: Language) =>
  ({ id, externalID, name, slug, level }: Location): LocationReference => ({
    id,
    externalID,
    name: name[language],
    slug,
    level,
  });

export function locationDocument({ catalogue }: Desk, place: Location, language: Language): LocationDocument {
  const { locations } = catalogue;
  // The key disabledCategoryIDs is absent, not null, for a place that disables nothing.
  return {
    ...reference(language)(place),
    geography: place.geography,
    // What lies abroad is reached by searching for its name only.
    hasChildren: place.slug !== "international" && locations.childrenOf(place.id).length > 0,
    hierarchy: locations.pathOf(place.id).map(reference(language)),
    roles: place.roles,
    ...(place.disabledCategoryIDs ? { disabledCategoryIDs: place.disabledCategoryIDs } : {}),
  };
}
