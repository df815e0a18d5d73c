import { createSelector } from "reselect";
import { selectCategoriesAsDict } from "src/categories/selectors";
import type { Category } from "src/domain";
import { Page } from "../constants";
import { anyOf, group } from "../grammar";
import type { LinkPattern, PageRouteTable } from "../types";
import { CommonPageRoutes } from "./commonPageRoutes";
import { LOCATION_SLUG, optionalSlashAndParams } from "./fragments";

const optionalFreeTextQuery = "(?:/q-([^/?#]+))?";
const AGENCY_NAME = String.raw`(?:[A-z\u0621-\u064A0-9-]+-)?`;
/** A number inside an ad's slug is not the ad's own. */
const AD_ID = group("externalID", String.raw`([0-9]+)(?:\.html)?(?=[/?#]|$)`);

const location = group("locationSlug", LOCATION_SLUG);
const freeText = group("freeTextQuery", optionalFreeTextQuery);
const agencyID = group("externalID", "([0-9]+)");

/** The category levels name themselves anew in each pattern: the last one is the category of the search. */
function createSearchPatterns(categories: readonly Category[]): LinkPattern[] {
  const [topLevelCategorySlug, secondLevelCategorySlug, thirdLevelCategorySlug] = [0, 1, 2].map((level) =>
    anyOf(categories.filter((category) => category.level === level).map(({ slug }) => slug)),
  ) as [string, string, string];
  const parent = group("parentCategorySlug", topLevelCategorySlug);
  const threeLevels = [
    "^/",
    parent,
    "/",
    group("secondLevelCategorySlug", secondLevelCategorySlug),
    "/",
    group("categorySlug", thirdLevelCategorySlug),
  ];
  const twoLevels = ["^/", parent, "/", group("categorySlug", secondLevelCategorySlug)];
  const oneLevel = ["^/", group("categorySlug", topLevelCategorySlug)];
  const rest = [freeText, optionalSlashAndParams];
  return [
    ["^/ads", ...rest],
    [...threeLevels, ...rest],
    [...threeLevels, "/", location, ...rest],
    [...twoLevels, ...rest],
    [...twoLevels, "/", group("makeOrLocationSlug", "([^/?#]+)"), ...rest],
    [...twoLevels, "/", group("make", "([^/?#]+)"), "/", location, ...rest],
    [...twoLevels, "/", location, ...rest],
    [...oneLevel, "/", location, ...rest],
    [...oneLevel, ...rest],
    ["^/", location, ...rest],
  ];
}

/** All paths that the app opens itself, those of searches made of the categories that the store holds. */
export const selectPageRoutes = createSelector(
  [selectCategoriesAsDict, (_state: object, extraPageRoutes: PageRouteTable) => extraPageRoutes],
  (categories, extraPageRoutes): PageRouteTable => ({
    ...CommonPageRoutes,
    ...extraPageRoutes,
    [Page.AGENCY_PROFILE]: [
      ["^/companies/", AGENCY_NAME, agencyID, "/", location, optionalSlashAndParams],
      ["^/companies/", AGENCY_NAME, agencyID, optionalSlashAndParams],
    ],
    [Page.ITEM]: [
      ["^/ad/", group("slug", "([^/?]*)"), "-ID", AD_ID],
      ["^/ad/", AD_ID],
    ],
    [Page.PROPERTIES_VERTICAL]: [["^/realestate"]],
    [Page.SEARCH]: createSearchPatterns(
      Object.values(categories).filter((category) => category !== undefined),
    ),
  }),
);
