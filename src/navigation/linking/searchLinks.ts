import type { SearchLinkOptions } from "src/api/settings";
import { BRANDING, displayPriorityComparatorWithAlphabeticalFallback } from "src/core";
import {
  type Category,
  type CategoryField,
  type CategoryFieldChoice,
  CategoryFieldFilterType,
  CategoryFieldRole,
  hasRole,
  type SearchFieldValue,
  type SearchParams,
} from "src/domain";

type ExtraFields = NonNullable<SearchParams["extraFields"]>;

const isInPath = (field: CategoryField) => hasRole(field, CategoryFieldRole.INCLUDED_IN_PATHNAME);

const equalsAsText = (value: unknown) => (choice: CategoryFieldChoice) =>
  choice.value !== null && String(choice.value) === String(value);

/** Marks that would end the path or change it; the others stay readable. */
const escapeSegment = (text: string) => text.replace(/[%#?/\\]/g, encodeURIComponent);

function encodeRange(attribute: string, { min, max }: { min?: number | null; max?: number | null }): string {
  if (min && max) {
    return `${attribute}_between_${min}_to_${max}`;
  }
  if (min) {
    return `${attribute}_min_${min}`;
  }
  return max ? `${attribute}_max_${max}` : "";
}

function encodeFilter({ attribute, filterType, choices }: CategoryField, value: SearchFieldValue): string {
  if (value === null || value === undefined) {
    return "";
  }
  if (filterType === CategoryFieldFilterType.RANGE) {
    return typeof value === "object" && !Array.isArray(value) ? encodeRange(attribute, value) : "";
  }
  const chosen: readonly CategoryFieldChoice[] =
    filterType === CategoryFieldFilterType.SINGLE_CHOICE && !Array.isArray(value)
      ? choices.filter(equalsAsText(value)).slice(0, 1)
      : filterType === CategoryFieldFilterType.MULTIPLE_CHOICES && Array.isArray(value)
        ? choices.filter((choice) => choice.value !== null && value.includes(choice.value))
        : [];
  const values = chosen.map((choice) => choice.value).join("_and_");
  return values ? `${attribute}_eq_${values}` : "";
}

/** The filters of a search as the site writes them into an address. */
export function encodeFilters(
  fields: readonly CategoryField[],
  extraFields: ExtraFields,
  category?: Pick<Category, "id"> | null,
): string {
  return fields
    .filter(
      ({ attribute, categoryID }) =>
        Object.hasOwn(extraFields, attribute) && (!category || categoryID === category.id),
    )
    .map((field) => encodeFilter(field, extraFields[field.attribute] ?? null))
    .filter(Boolean)
    .sort()
    .join(",");
}

/** The choice that stands in the path, such as a car's make. */
function findPathChoice(
  fields: readonly CategoryField[],
  extraFields: ExtraFields,
): CategoryFieldChoice | undefined {
  const field = fields.find(isInPath);
  const value = field && extraFields[field.attribute];
  if (typeof value === "string" && value) {
    return field?.choices.find(equalsAsText(value));
  }
  return Array.isArray(value)
    ? value
        .flatMap((one) => field?.choices.find(equalsAsText(one)) ?? [])
        .sort(displayPriorityComparatorWithAlphabeticalFallback)[0]
    : undefined;
}

function createCategoryPath({
  searchParams: { category, extraFields },
  categoryFields = [],
  categoryHierarchy = [],
}: SearchLinkOptions): string {
  if (!category) {
    return "";
  }
  const hierarchy = categoryHierarchy.length > 0 ? categoryHierarchy : [category];
  const choice = findPathChoice(categoryFields, extraFields ?? {});
  const slugs = [...hierarchy.map(({ slug }) => slug), ...(choice ? [choice.slug || choice.value] : [])];
  return slugs.map((slug) => `/${escapeSegment(String(slug ?? ""))}`).join("");
}

function createQuery({ searchParams, categoryFields = [], defaultSortOption }: SearchLinkOptions): string {
  const { page = 1, sortOption, extraFields, category, location, locationRadius } = searchParams;
  const { product, newAdTimestamp } = searchParams;
  const hasFilters = Object.keys(extraFields ?? {}).length > 0;
  const entries = {
    page: page > 1 && page,
    sorting: sortOption && sortOption.key !== defaultSortOption?.key && sortOption.key,
    filter:
      hasFilters &&
      encodeFilters(
        categoryFields.filter((field) => !isInPath(field)),
        extraFields ?? {},
        category,
      ),
    locationRadius: (location?.level ?? 0) >= 1 && Number(locationRadius) > 0 && locationRadius,
    product,
    newAdTimestamp: newAdTimestamp || null,
  };
  const pairs = Object.entries(entries)
    .filter(([, value]) => value !== false && value !== null && value !== undefined)
    .map(([key, value]) => `${key}=${encodeStrictly(String(value))}`);
  return pairs.length > 0 ? `?${pairs.join("&")}` : "";
}

/** Escapes also the marks that the standard function leaves. */
const encodeStrictly = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);

/** The address of a search on the site; parts that would make it longer than allowed are left out, the last ones first. */
export function createSearchLink(options: SearchLinkOptions): string {
  const { baseURL, searchParams, maxLength } = options;
  const { location, freeTextQuery } = searchParams;
  const fits = (address: string) => !maxLength || address.length <= maxLength;
  const isElsewhere = location && location.externalID !== BRANDING.defaultLocationExternalID;
  const place = isElsewhere ? `/${escapeSegment(location.slug)}` : "";
  const path = baseURL + (createCategoryPath(options) + place || "/ads");
  if (!fits(path)) {
    return baseURL;
  }
  const words = freeTextQuery ? `/q-${escapeSegment(freeTextQuery.replace(/\s/g, "-"))}` : "";
  if (!fits(path + words)) {
    return path;
  }
  const address = `${path}${words}/${createQuery(options)}`;
  return fits(address) ? address : path + words;
}
