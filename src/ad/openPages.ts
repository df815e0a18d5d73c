import { useNavigationState, useRoute } from "@react-navigation/native";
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

/** Ads lead to ads without end. Pages further down would cost memory and slow the top ones. */
const DRAWN_PAGES = 3;

/** Whether the ad's page around it is one of the uppermost. */
export function useIsAmongTopPages(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ routes }) =>
    routes
      .filter(({ name }) => AD_PAGES.includes(name))
      .slice(-DRAWN_PAGES)
      .some((route) => route.key === key),
  );
}
