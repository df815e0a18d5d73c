/*
 * Tests the explore page against a whole app that startApp brings up with a sandbox for its
 * services. Each test runs a saga, dispatches an action or sends a message to the sandbox, and
 * then reads the store, waiting with eventually where the result comes later. The feed tests watch
 * the place, the counted ad impressions and the hidden ads, and the last test drives the score
 * connection.
 */
import { createResource, ResourceFetchReason } from "src/api";
import { eventually, startApp } from "src/app/testing";
import { Resource, SecureStorage, SecureStorageKeys } from "src/core";
import { setFiltersFromParams } from "src/filters/state";
import { selectDefaultLocation, selectPromotedLocations } from "src/locations";
import { MainRoutes } from "src/navigation";
import { selectCurrentSearchParams } from "src/search/engine";
import { expect, it } from "vitest";
import { selectCricketWidgetLiveKeys, selectCricketWidgetMatch } from "./cricket/selectors";
import { fetchFeed } from "./feed/sagas";
import { selectFeed } from "./feed/selectors";
import { exploreScreenLoader } from "./home/loader";

/**
 * Given straight to fetchFeed, so that two loads can overlap without the watcher in between. The
 * saga reads only the reason.
 */
const load = { type: "FEED/FETCH/INIT", reason: ResourceFetchReason.FOREGROUND_REFRESH };

async function startHome() {
  const app = await startApp({ as: "buyer" });
  // The tests must begin with a filled feed; otherwise the load from the start would mix with
  // theirs.
  await eventually(() => expect(app.select(selectFeed).data?.length).toBeGreaterThan(2));
  const search = (location: ReturnType<typeof selectDefaultLocation> | undefined) =>
    app.run(setFiltersFromParams, { params: { location } });
  return { app, search, abroad: app.select(selectPromotedLocations)[0] };
}

it("leaves a place abroad, and does not load the same feed again", async () => {
  const { app, search, abroad } = await startHome();
  await search(abroad);
  await app.run(exploreScreenLoader, {}, []);
  expect(app.select(selectCurrentSearchParams).location?.slug).toBe(app.select(selectDefaultLocation)?.slug);
  // The list holds the actions since the start of the app, so the single load is the one from the
  // start, and opening the page added none.
  expect(app.actions.filter(({ type }) => type === "FEED/FETCH/START")).toHaveLength(1);
});

it("counts the ads of a feed that came before the home page when that opens", async () => {
  // With this stored token the app opens at the login page, while the feed is loaded all the same.
  const prepare = () => SecureStorage.storeSensitiveData(SecureStorageKeys.REFRESH_TOKEN, "ended");
  const app = await startApp({ prepare });
  expect(app.navigation.current().name).toBe(MainRoutes.LOGIN);
  await eventually(() => expect(app.select(selectFeed).data?.length).toBeGreaterThan(2));
  const impressions = () => app.actions.filter(({ type }) => type.endsWith("INGEST_AD_IMPRESSIONS"));
  // The feed is in the store by now, yet nothing counts as seen before the home page opens.
  expect(impressions()).toHaveLength(0);
  await app.run(exploreScreenLoader, {}, []);
  await eventually(() => expect(impressions()).toHaveLength(1));
  // Opening the page a second time must not count the same ads again.
  await app.run(exploreScreenLoader, {}, []);
  expect(impressions()).toHaveLength(1);
});

it("drops the late answer for a place that was left, untracked", async () => {
  const { app, search, abroad } = await startHome();
  const countImpressions = () =>
    app.actions.filter(({ type }) => type.endsWith("INGEST_AD_IMPRESSIONS")).length;
  // The start may already have counted impressions, so the test compares with this number and not
  // with zero.
  const before = countImpressions();
  await search(abroad);
  app.sandbox.switches.addRule({ action: "delay", delay: 300, path: "_msearch" });
  // Not awaited here: the answer is held back while the place changes underneath it.
  const overtaken = app.run(fetchFeed, load);
  await search(app.select(selectDefaultLocation));
  await Promise.all([overtaken, app.run(fetchFeed, load)]);
  // Looks at the last section because promoted sections come first and keep their own places; the
  // popular ones after them follow the chosen place.
  expect(app.select(selectFeed).data?.at(-1)?.location?.slug).toBe(app.select(selectDefaultLocation)?.slug);
  expect(countImpressions()).toBe(before + 1);
});

it("leaves hidden ads out, and a section with only one left", async () => {
  const { app } = await startHome();
  // Read anew at each call, so every round hides the ad that is first by then.
  const first = () => app.select(selectFeed).data?.[0];
  const hideFirstAd = () =>
    app.dispatch(
      createResource(Resource.LOCAL_HIDDEN_ADS, {
        adExternalID: first()?.hits[0]?.externalID ?? "",
        userExternalID: app.person("buyer").externalID,
      }),
    );
  // The section starts with four ads, and each round hides one: three remain, then two.
  for (const left of [3, 2]) {
    hideFirstAd();
    await eventually(() => expect(first()?.hits).toHaveLength(left));
    expect(first()?.sectionTitle).toBe("International Properties");
  }
  // This leaves one ad, fewer than FEWEST_ADS_IN_SECTION, so another section moves to the front.
  hideFirstAd();
  await eventually(() => expect(first()?.sectionTitle).not.toBe("International Properties"));
});

it("follows live scores, survives a bad message and rests in the background", async () => {
  const app = await startApp({ flags: { EnableCricketWidget: true } });
  const address = `${app.sandbox.origin}/sandbox/scores`;
  const send = (data: object) => fetch(address, { method: "PUT", body: JSON.stringify(data) });
  const expectKeys = (keys: string[]) =>
    eventually(() => expect(app.select(selectCricketWidgetLiveKeys)).toEqual(keys));
  await expectKeys(["3", "7"]);
  // "3" is not named and disappears, and the entries without a key are skipped. "7" comes before
  // "b1" although it was sent later, because an object lists whole-number keys first.
  await send({ live: [{ key: "b1" }, { key: "7", message: "Rain" }, {}, null] });
  await expectKeys(["7", "b1"]);
  // The subtitle was not in the last message; it survives from the earlier one by the merge.
  expect(app.select((state) => selectCricketWidgetMatch(state, "7"))).toMatchObject({
    subtitle: "2nd T20",
    message: "Rain",
  });
  await send({ live: "none" });
  await expectKeys([]);
  app.device.setAppState("background");
  // Waits until the service has no connection left, so that the next message cannot arrive before
  // the app is active again.
  await eventually(async () => expect(await (await fetch(address)).json()).toMatchObject({ connections: 0 }));
  await send({ live: [{ key: "9" }] });
  app.device.setAppState("active");
  await expectKeys(["9"]);
  app.device.setAppState("background");
});
