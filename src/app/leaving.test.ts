import isEqual from "fast-deep-equal/es6";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { selectCategoryBySlug } from "src/categories";
import { selectChatStatus } from "src/chat/selectors";
import { NexilEffects } from "src/chatsdk";
import {
  BRANDING,
  callThunk,
  computeDraftAdKey,
  computeUnconfirmedOrdersKey,
  Resource,
  type RootState,
  SecureStorage,
  SecureStorageKeys,
} from "src/core";
import { setFiltersFromParams } from "src/filters/state";
import { MainRoutes, MainTabRoutes, navigate, ProtoolRoutes } from "src/navigation";
import { orderCreationDone } from "src/packages/actions";
import { rememberOrder } from "src/packages/cart/unconfirmedOrders";
import { cookies } from "src/platform/cookies";
import { files } from "src/platform/files";
import { secureStore } from "src/platform/secureStore";
import { updateDraftAd, updateDraftAdField } from "src/posting/actions";
import { selectDraftAd } from "src/posting/selectors";
import {
  logout,
  refreshTokenDetached,
  restoreSession,
  selectSessionTokenData,
  selectUserExternalID,
} from "src/session";
import { UserVerificationActions } from "src/verification/actions";
import { afterEach, describe, expect, it, vi } from "vitest";
import { orvaneReducers } from "./store/reducers";
import { eventually, signIn, startApp, type TestApp } from "./testing";

afterEach(() => vi.restoreAllMocks());

type Run = Pick<TestApp, "select">;

const DRAFT_TITLE = "My grandmother's piano";
const UNSENT_MESSAGE = "Meet me behind the bakery";
const SEARCH = "A present for Layla";
const PASSPORT_PHOTO = `${files.cacheFolder}/passport.jpg`;
const PICKED_PHOTO = `${files.cacheFolder}/piano.jpg`;

/** What everybody sees, and what belongs to the device. Every other slice must be as it was before the start. */
const OUTLAST_A_PERSON = [
  ...["remoteConfig", "categories", "categoryFields", "exchangeRates", "algolia", "widgetBanner", "feed"],
  ...["defaultLocation", "popularLocations", "promotedLocations", "locationService", "lastSearchFilters"],
  ...["userPreferences", "inAppReview", "localSavedAccounts", "localHiddenAds"],
  // The filters of a list stay as they were set until somebody else opens it.
  ...["myAdsFilters", "proToolAdsFilters", "agentsFilters", "proToolLeadsFilters"],
  // They say how the session ended.
  ...["session", "nexil"],
];

/** JSON leaves out what these hold. */
const toText = (value: unknown) =>
  JSON.stringify(value, (_key, part) => (part instanceof Map || part instanceof Set ? [...part] : part));

const isLoading = (state: RootState) =>
  JSON.stringify(state).includes(`"status":"${ResourceActionStatus.LOADING}"`);
const settle = (app: Run) => eventually(() => expect(app.select(isLoading)).toBe(false));
const readSlices = (app: Run) => Object.entries(app.select((state: RootState) => state));

function listChangedSlices(app: Run): string[] {
  const initial = Object.fromEntries(
    Object.entries(orvaneReducers).map(([key, reduce]) => [key, reduce(undefined, { type: "start" })]),
  );
  return readSlices(app).flatMap(([key, slice]) => (isEqual(slice, initial[key]) ? [] : [key]));
}

const readStorage = () =>
  Array.from({ length: localStorage.length }, (_, index): [string, unknown] => {
    const key = localStorage.key(index) ?? "";
    return [key, localStorage.getItem(key)];
  });

async function visitTabs(
  app: Run,
  ownTab: typeof MainTabRoutes.MY_ADS | typeof MainTabRoutes.PROTOOL,
): Promise<void> {
  for (const screen of [MainTabRoutes.CHAT_INBOX, MainTabRoutes.MY_ACCOUNT, ownTab]) {
    navigate(MainRoutes.TAB, { screen });
    await settle(app);
  }
}

async function writeUnansweredMessage(app: TestApp, userXID: string): Promise<void> {
  const ad = app.sandbox.store.ads.find((one) => one.userExternalID !== userXID && one.state === "active");
  await eventually(() => expect(app.select(selectChatStatus)).toBe("active"));
  app.sandbox.chat.faults.add({ userXID, name: "send_message", silent: true });
  void app.run(function* () {
    yield* callThunk(NexilEffects.activeRoomChange, {
      adXID: ad?.externalID,
      contactXID: ad?.userExternalID,
    });
    yield* callThunk(NexilEffects.sendActiveRoomTextMessage, { message: UNSENT_MESSAGE });
  });
  await eventually(() => expect(JSON.stringify(readSlices(app)).includes(UNSENT_MESSAGE)).toBe(true));
}

async function writeDraft(app: TestApp): Promise<void> {
  app.dispatch(
    updateDraftAd({ category: app.select((state: RootState) => selectCategoryBySlug(state, "boats")) }),
  );
  app.dispatch(updateDraftAdField("title", DRAFT_TITLE));
  await eventually(() => expect(toText(readStorage())).toContain(DRAFT_TITLE));
}

/** The keys under which the device keeps something for the person's return. */
interface Kept {
  storage: string[];
  secrets: string[];
}

async function sell(app: TestApp): Promise<Kept> {
  const userExternalID = app.person("seller").externalID;
  await visitTabs(app, MainTabRoutes.MY_ADS);
  navigate(MainRoutes.NOTIFICATION_CENTER);
  for (const resource of [Resource.ADDRESS_INFORMATION, Resource.BILLING_INFORMATION] as const) {
    app.dispatch(
      loadResource(resource, ResourceFetchReason.FOREGROUND_REFRESH, { externalID: userExternalID }),
    );
  }
  app.dispatch(orderCreationDone("order-1"));
  await app.run(rememberOrder, "order-1", []);
  await Promise.all([PASSPORT_PHOTO, PICKED_PHOTO].map((path) => files.write(path, "photo")));
  app.dispatch({
    type: UserVerificationActions.INSERT_IMAGE,
    image: { externalID: "1", url: PASSPORT_PHOTO },
  });
  await app.run(setFiltersFromParams, { params: { freeTextQuery: SEARCH } });
  await writeUnansweredMessage(app, userExternalID);
  await writeDraft(app);
  await settle(app);
  expect(listChangedSlices(app)).toEqual(
    expect.arrayContaining(["favorites", "savedSearches", "addressInformation", "userVerification", "myAds"]),
  );
  return {
    storage: [computeUnconfirmedOrdersKey(userExternalID)],
    secrets: [computeDraftAdKey(userExternalID, "en")],
  };
}

async function manageAgency(app: TestApp): Promise<Kept> {
  await visitTabs(app, MainTabRoutes.PROTOOL);
  for (const route of [ProtoolRoutes.ADS, ProtoolRoutes.AGENTS, ProtoolRoutes.LEADS, ProtoolRoutes.CREDITS]) {
    navigate(route);
    await settle(app);
  }
  await eventually(() =>
    expect(listChangedSlices(app)).toEqual(
      expect.arrayContaining(["agencyAds", "agencyAgents", "protoolLeads"]),
    ),
  );
  return { storage: [], secrets: [] };
}

const refuseRefresh = ({ sandbox }: TestApp) =>
  sandbox.switches.addRule({
    action: "fail",
    body: "grant_type=refresh_token",
    status: 400,
    answer: { error: "invalid_grant" },
  });

async function endByServer(app: TestApp): Promise<Run> {
  refuseRefresh(app);
  await app.run(refreshTokenDetached);
  return app;
}

const ENDINGS: Record<string, (app: TestApp) => Promise<Run>> = {
  async "a logout"(app) {
    app.dispatch(logout());
    return app;
  },
  "a session that the server ended": endByServer,
  async "a session that ended while the app was closed"(app) {
    refuseRefresh(app);
    await SecureStorage.resetSensitiveData(SecureStorageKeys.ACCESS_TOKEN);
    return app.restart();
  },
};

describe.each(Object.entries(ENDINGS))("after %s", (_ending, end) => {
  it.each([
    ["seller", sell],
    ["agencyOwner", manageAgency],
  ] as const)("nothing of the %s is in the store or on the device", async (as, useApp) => {
    const secured = vi.spyOn(secureStore, "set");
    const app = await startApp({ as, flags: { EnableUserVerification: true } });
    const keptForTheirReturn = await useApp(app);
    const { externalID, name, email, phoneNumber } = app.person(as);
    const tokens = Object.values(app.select(selectSessionTokenData));
    const marks = [externalID, name, email, phoneNumber, DRAFT_TITLE, UNSENT_MESSAGE, SEARCH, ...tokens];
    const namingThem = (entries: [string, unknown][]) =>
      entries
        .filter((entry) => marks.some((mark) => mark && toText(entry).includes(mark)))
        .map(([key]) => key);

    const run = await end(app);
    await eventually(async () => {
      const services = [...new Set(secured.mock.calls.map(([service]) => service))];
      const secrets = await Promise.all(services.map((service) => secureStore.get(service)));
      expect({
        changed: listChangedSlices(run).filter((key) => !OUTLAST_A_PERSON.includes(key)),
        // The feed shows their public ads.
        slices: namingThem(readSlices(run)).filter((key) => key !== "feed"),
        storage: namingThem(readStorage()).sort(),
        secrets: secrets.flatMap((secret) => secret?.username ?? []),
        cookies: namingThem(Object.entries(await cookies.get(BRANDING.canonicalUrl))),
        photos: await Promise.all([PASSPORT_PHOTO, PICKED_PHOTO].map(files.exists)),
      }).toEqual({
        changed: [],
        slices: [],
        ...keptForTheirReturn,
        cookies: [],
        photos: [false, false],
      });
    });
  });
});

it("keeps the draft of a session that ran out, for that seller only", async () => {
  const app = await startApp({ as: "seller" });
  await writeDraft(app);
  await endByServer(app);
  app.sandbox.switches.reset();

  for (const [person, title] of [
    ["buyer", undefined],
    ["seller", DRAFT_TITLE],
  ] as const) {
    await eventually(() => expect(app.select(selectUserExternalID)).toBeFalsy());
    await signIn(app.sandbox, person);
    app.dispatch(restoreSession());
    await eventually(() =>
      expect(app.select((state: RootState) => state.nexil.connection.userXID)).toBe(
        app.person(person).externalID,
      ),
    );
    await eventually(() => expect(app.select(selectDraftAd)?.title).toBe(title));
    app.dispatch(logout());
  }
});
