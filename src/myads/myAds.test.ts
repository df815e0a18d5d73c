import { loadResource, ResourceFetchReason } from "src/api";
import { eventually, startApp } from "src/app/testing";
import { MyAdsStatus, Resource, type RootState } from "src/core";
import { AdVirtualState } from "src/domain";
import { MainRoutes, MainTabRoutes, navigate } from "src/navigation";
import { SessionActionKey } from "src/session";
import { describe, expect, it } from "vitest";
import { deactivateAdAction, setMyAdsFilters } from "./actions";
import { findActions } from "./list/actionTables";
import { parseRouteFilters } from "./loaders";
import { selectMyAdsFilters, selectMyAdsNextPageURL, selectMyAdsResults } from "./selectors";

async function openMyAds() {
  const app = await startApp({ as: "seller" });
  navigate(MainRoutes.TAB, { screen: MainTabRoutes.MY_ADS });
  await eventually(() => expect(app.select(selectMyAdsResults)).not.toHaveLength(0));
  return app;
}

describe("my ads", () => {
  it("holds every state over its pages, and offers nothing only while a promotion is reviewed", async () => {
    const app = await openMyAds();
    while (app.select(selectMyAdsNextPageURL)) {
      const count = app.select(selectMyAdsResults).length;
      app.dispatch(loadResource(Resource.MY_ADS, ResourceFetchReason.LOAD_NEXT_PAGE));
      await eventually(() => expect(app.select(selectMyAdsResults).length).toBeGreaterThan(count));
    }
    const ads = app.select(selectMyAdsResults);
    expect(new Set(ads.map((ad) => ad.virtualState))).toEqual(new Set(Object.values(AdVirtualState)));
    const idle = ads.filter((ad) => findActions(ad, false).buttons.length === 0);
    expect(idle.map((ad) => ad.virtualState).sort()).toEqual(["elite_pending", "featured_pending"]);
  });

  it("closes an ad once however often it is asked to", async () => {
    const app = await openMyAds();
    const ad = app.select(selectMyAdsResults).find(({ state }) => state === "active");
    if (!ad) {
      throw new Error("The seller has no active ad");
    }
    app.dispatch(deactivateAdAction(ad));
    app.dispatch(deactivateAdAction(ad));
    await eventually(() =>
      expect(app.select(selectMyAdsResults)).toContainEqual(
        expect.objectContaining({ externalID: ad.externalID, virtualState: "disabled" }),
      ),
    );
    expect(app.sandbox.requests.list(`/api/listing/${ad.externalID}/close`)).toHaveLength(1);
    expect(app.errors).toEqual([]);
  });

  it("keeps its filters when the same person's session is stored again", async () => {
    const app = await openMyAds();
    const filters = { adStatus: "inactive", category: null, freeTextSearch: "sofa" };
    app.dispatch(setMyAdsFilters(filters));
    app.dispatch({ type: SessionActionKey.RESTORE_DONE });
    await eventually(() =>
      expect(app.select((state: RootState) => state.favorites.fetch.status)).toBe("SUCCESS"),
    );
    expect(app.select(selectMyAdsFilters)).toMatchObject(filters);
  });

  it.each([
    ["status_eq_ACTIVE,q_eq_bike", { adStatus: "active", freeTextSearch: "bike" }],
    ["category_eq_constructor", {}],
    ["nonsense,,status_eq_", {}],
  ])("reads the link filter %s", (filter, expected) => {
    expect(parseRouteFilters(filter, {})).toEqual({
      adStatus: MyAdsStatus.VIEW_ALL,
      category: null,
      freeTextSearch: null,
      ...expected,
    });
  });
});
