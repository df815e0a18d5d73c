import { getRootState, MainRoutes, type Routes } from "src/navigation";

type AdPageParams = Routes[typeof MainRoutes.AD_DETAILS_SEARCH | typeof MainRoutes.AD_DETAILS_DEEPLINKING];

const AD_PAGES: readonly string[] = [
  MainRoutes.AD_DETAILS_SEARCH,
  MainRoutes.AD_DETAILS_DEEPLINKING,
  MainRoutes.AD_DETAILS_OWNER_VIEW,
  MainRoutes.PREVIEW_AD,
];

const openRoutes = () => getRootState()?.routes ?? [];

function adOf(route: { name: string; params?: object } | undefined): string | undefined {
  const params = route && AD_PAGES.includes(route.name) ? (route.params as AdPageParams) : undefined;
  return params && ("ad" in params ? params.ad.externalID : params.adExternalID);
}

/** The ad whose page is the current screen. */
export const getAdOnTop = (): string | undefined => adOf(openRoutes().at(-1));

/** The ad of the uppermost ad page, whatever sheets or galleries lie on it. */
export const getLastOpenedAd = (): string | undefined =>
  openRoutes()
    .flatMap((route) => adOf(route) ?? [])
    .at(-1);

/** The ads that were opened from lists and are still open, the lowest first. */
export const getPreviousAdExternalIDs = (): string[] =>
  openRoutes()
    .filter(({ name }) => name === MainRoutes.AD_DETAILS_SEARCH)
    .flatMap((route) => adOf(route) ?? []);
