import { eventually } from "src/core/testing";
import { recordNavigation } from "src/navigation/testing";
import "src/platform/testing";
import { subDays } from "date-fns/subDays";
import { loadResource, remoteConfigReducer } from "src/api";
import { createTestStore } from "src/api/testing";
import { Resource, Storage, StorageKeys } from "src/core";
import { AppReviewValue, InAppReviewReason } from "src/domain";
import { storeReview } from "src/platform/storeReview";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { askForReview, askForReviewOnAdView, setSelectedOption, submitReview } from "./actions";
import { inAppReviewsReducer } from "./reducer";
import { inAppReviewSaga } from "./sagas";
import { selectInAppReviewData } from "./selectors";

const tracked: unknown[] = [];
vi.mock("src/tracking", async () => ({
  ...(await import("src/tracking/constants")),
  ...(await import("src/tracking/actions")),
  // biome-ignore lint/correctness/useYield: nothing to wait for
  *trackEventSaga({ trackedEvent }: { trackedEvent: unknown }) {
    tracked.push(trackedEvent);
  },
}));

const DAY = new Date("2026-06-15T10:00:00Z");
const daysAgo = (days: number) => subDays(DAY, days).getTime();
const stored = () => Storage.getData<Record<string, unknown>>(StorageKeys.IN_APP_REVIEW);
let navigation: ReturnType<typeof recordNavigation>;
const openedModals = () => navigation.visited.map(({ name }) => name);

beforeEach(() => {
  vi.setSystemTime(DAY);
  navigation = recordNavigation();
});
afterEach(async () => {
  vi.useRealTimers();
  vi.clearAllMocks();
  tracked.length = 0;
  await Storage.removeItem(StorageKeys.IN_APP_REVIEW);
});

/** Starts the app with what an earlier run left on the device. */
async function start(record?: object) {
  if (record) {
    await Storage.storeData(StorageKeys.IN_APP_REVIEW, record);
  }
  const { store } = createTestStore({
    reducers: {
      [Resource.IN_APP_REVIEW]: inAppReviewsReducer,
      [Resource.REMOTE_CONFIG]: remoteConfigReducer,
    },
    sagas: [inAppReviewSaga],
  });
  store.dispatch(loadResource(Resource.IN_APP_REVIEW));
  await eventually(() => expect(selectInAppReviewData(store.getState())).not.toBeNull());
  return store;
}

it("counts the days of use over several starts", async () => {
  const first = await start();
  first.dispatch(askForReview(InAppReviewReason.SELL_SUCCESS));
  vi.setSystemTime(daysAgo(-3));
  const later = await start();
  later.dispatch(askForReview(InAppReviewReason.SELL_SUCCESS));
  expect(openedModals()).toEqual(["reviewFeelingModal"]);
  await eventually(async () =>
    expect(await stored()).toMatchObject({
      firstTouchedTimestamp: DAY.getTime(),
      lastShownTimestamp: daysAgo(-3),
    }),
  );
});

it.each([
  { used: 2, asks: false },
  { used: 3, asks: true },
  { used: 400, shown: 29, asks: false },
  { used: 400, shown: 30, asks: true },
  { used: 400, shown: 89, answer: AppReviewValue.NEUTRAL, asks: false },
  { used: 400, shown: 90, answer: AppReviewValue.NEUTRAL, asks: true },
  { used: 400, shown: 179, answer: AppReviewValue.LIKE, asks: false },
  { used: 400, shown: 180, answer: AppReviewValue.LIKE, asks: true },
])(
  "leaves people in peace for a while: $used days used, shown $shown days ago, answer $answer",
  async (given) => {
    const store = await start({
      firstTouchedTimestamp: daysAgo(given.used),
      lastShownTimestamp: given.shown === undefined ? null : daysAgo(given.shown),
      submittedOptionValue: given.answer,
    });
    store.dispatch(askForReview(InAppReviewReason.AD_SOLD));
    expect(openedModals()).toEqual(given.asks ? ["reviewFeelingModal"] : []);
  },
);

it("always asks who wants to rate, without counting it, and remembers a good answer", async () => {
  const request = vi.spyOn(storeReview, "request");
  const store = await start({ firstTouchedTimestamp: daysAgo(10) });
  store.dispatch(askForReview(InAppReviewReason.RATE_US));
  store.dispatch(setSelectedOption(AppReviewValue.LOVE));
  await eventually(async () =>
    expect(await stored()).toMatchObject({ submittedOptionValue: AppReviewValue.LOVE }),
  );
  expect(openedModals()).toEqual(["reviewFeelingModal", "explore"]);
  expect(request).toHaveBeenCalledOnce();
  expect(tracked).toMatchObject([
    { event: "request_review", parameters: { trigger: "rateUs" } },
    { event: "submit_review", parameters: { value: 5, reviewText: "", trigger: "rateUs" } },
  ]);
  expect(selectInAppReviewData(store.getState())).toMatchObject({
    selectedOptionValue: null,
    reason: null,
    lastShownTimestamp: null,
  });

  store.dispatch(askForReview(InAppReviewReason.SELL_SUCCESS));
  await eventually(async () => expect(await stored()).toMatchObject({ lastShownTimestamp: DAY.getTime() }));
  expect(await stored()).toMatchObject({ submittedOptionValue: AppReviewValue.LOVE });
});

it("takes a bad answer with its text and says thanks, also when the store's prompt is broken", async () => {
  vi.spyOn(storeReview, "isAvailable").mockRejectedValue(new Error("no store"));
  const store = await start({ firstTouchedTimestamp: daysAgo(10) });
  store.dispatch(setSelectedOption(AppReviewValue.DISLIKE));
  expect(openedModals()).not.toContain("explore");
  store.dispatch(submitReview("Too slow  ", AppReviewValue.DISLIKE));
  await eventually(async () =>
    expect(await stored()).toMatchObject({ submittedOptionValue: AppReviewValue.DISLIKE }),
  );
  expect(openedModals()).toEqual(["thanksForReviewModal"]);
});

it("asks once after so many ad pages", async () => {
  const store = await start({ firstTouchedTimestamp: daysAgo(10) });
  const viewAds = (count: number) => {
    for (let view = 0; view < count; view += 1) {
      store.dispatch(askForReviewOnAdView());
    }
    return openedModals().length;
  };
  expect([viewAds(2), viewAds(1), viewAds(9)]).toEqual([0, 1, 1]);
});
