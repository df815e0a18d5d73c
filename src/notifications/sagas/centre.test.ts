import { loadResource, ResourceFetchReason } from "src/api";
import { createTestStore, deferred, fakeNetwork, json, type SentRequest } from "src/api/testing";
import { Resource } from "src/core";
import { eventually } from "src/core/testing";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import "src/platform/testing";
import { setNotificationRead, setNotificationsViewed } from "../actions";
import { notificationCenterRouteLoader } from "../loader";
import { notificationsReducer } from "../reducer";
import { selectHasNewNotifications, selectNotifications } from "../selectors";
import { notificationsSaga } from ".";

vi.mock("src/generic/toast", () => ({ Toast: { show: vi.fn() } }));

const { FOREGROUND_REFRESH, BACKGROUND_REFRESH, LOAD_NEXT_PAGE, USER_REFRESH } = ResourceFetchReason;

const notification = (id: number, viewedAt: number | null = null) => ({
  id,
  text: `Notification ${id}`,
  url: "",
  createdAt: id,
  viewedAt,
});
const page = (ids: number[], next: string | null = null) =>
  json({ results: ids.map((id) => notification(id)), count: 99, next });

const signIn = (external_id: string | null) => ({ type: "SIGN_IN", external_id });
const session = (
  state: object = { userProfile: { external_id: "u1" } },
  action: { type: string; external_id?: string | null },
) =>
  action.type === "SIGN_IN"
    ? { userProfile: action.external_id && { external_id: action.external_id } }
    : state;

/** Answers each request in turn, or when the test lets it. */
let answers: ((request: SentRequest) => Response | Promise<Response>)[] = [];
let sent: SentRequest[] = [];

function start() {
  const store = createTestStore({
    reducers: { notifications: notificationsReducer, session: session as never },
    sagas: [notificationsSaga],
  });
  const fetch = (reason: ResourceFetchReason) =>
    store.store.dispatch(loadResource(Resource.NOTIFICATIONS, reason));
  const list = () =>
    selectNotifications(store.store.getState()).map(({ id, viewedAt, readAt }) => [
      id,
      Boolean(viewedAt),
      Boolean(readAt),
    ]);
  const status = () => (store.store.getState().notifications as { fetch: { status: string } }).fetch.status;
  return { ...store, fetch, list, status };
}

beforeEach(async () => {
  answers = [];
  sent = fakeNetwork((request) => answers.shift()?.(request) ?? json(null));
});
afterEach(() => vi.unstubAllGlobals());

const settle = () => new Promise((resolve) => setTimeout(resolve, 10));

test("opening the centre marks what is listed as seen", async () => {
  const t = start();
  await settle();
  answers = [() => page([3, 2, 1])];
  t.fetch(FOREGROUND_REFRESH);
  await eventually(() => expect(t.list()).toHaveLength(3));
  expect(selectHasNewNotifications(t.store.getState())).toBe(true);

  await t.run(notificationCenterRouteLoader).toPromise();
  expect(sent.at(-1)).toMatchObject({ method: "POST", body: { notificationIDs: [3, 2, 1] } });
  expect(selectHasNewNotifications(t.store.getState())).toBe(false);
  expect(sent).toHaveLength(2);
});

test("marks stand on the list as it is by then", async () => {
  const t = start();
  await settle();
  const viewed = deferred<Response>();
  answers = [() => page([2, 1]), () => viewed.promise, () => page([3, 2, 1])];
  t.fetch(FOREGROUND_REFRESH);
  await eventually(() => expect(t.list()).toHaveLength(2));
  t.store.dispatch(setNotificationsViewed());
  await eventually(() => expect(sent).toHaveLength(2));
  t.fetch(BACKGROUND_REFRESH);
  await eventually(() => expect(t.list()).toHaveLength(3));
  viewed.resolve(json(null));
  await settle();
  expect(t.list()).toEqual([
    [3, false, false],
    [2, true, false],
    [1, true, false],
  ]);
});

test.each([null, "u2"])("an answer for somebody who has left changes nothing for %s", async (next) => {
  const t = start();
  await settle();
  const viewed = deferred<Response>();
  answers = [() => page([1]), () => viewed.promise, () => page([1])];
  t.fetch(FOREGROUND_REFRESH);
  await eventually(() => expect(t.list()).toHaveLength(1));
  t.store.dispatch(setNotificationsViewed());
  await eventually(() => expect(sent).toHaveLength(2));
  t.store.dispatch({ type: "NOTIFICATIONS/RESET" });
  t.store.dispatch(signIn(next));
  t.fetch(FOREGROUND_REFRESH);
  await settle();
  const before = t.store.getState().notifications;
  viewed.resolve(json(null));
  await settle();
  expect(t.store.getState().notifications).toBe(before);
});

test("a request that has nothing to load leaves a running one alone", async () => {
  const t = start();
  await settle();
  const slow = deferred<Response>();
  answers = [() => page([1]), () => slow.promise];
  t.fetch(FOREGROUND_REFRESH);
  await eventually(() => expect(t.status()).toBe("SUCCESS"));
  t.fetch(USER_REFRESH);
  t.fetch(LOAD_NEXT_PAGE);
  await settle();
  slow.resolve(page([2, 1]));
  await eventually(() => expect(t.status()).toBe("SUCCESS"));
  expect(t.list()).toHaveLength(2);
});

test("further pages stand behind the first and count as seen; several can be read at once", async () => {
  const t = start();
  await settle();
  const next = "http://localhost:4600/api/user/u1/notifications?page=2";
  answers = [() => page([3, 2], next), () => page([2, 1])];
  t.fetch(FOREGROUND_REFRESH);
  await eventually(() => expect(t.list()).toHaveLength(2));
  t.fetch(LOAD_NEXT_PAGE);
  await eventually(() => expect(selectHasNewNotifications(t.store.getState())).toBe(false));
  expect(sent[1]?.url.href).toBe(next);

  t.store.dispatch(setNotificationRead(3));
  t.store.dispatch(setNotificationRead(1));
  await eventually(() =>
    expect(t.list()).toEqual([
      [3, true, true],
      [2, true, false],
      [1, true, true],
    ]),
  );
});

test("nobody has no notifications", async () => {
  const t = start();
  await settle();
  t.store.dispatch(signIn(null));
  t.fetch(FOREGROUND_REFRESH);
  await settle();
  expect([sent, t.status()]).toEqual([[], "INITIAL"]);
});
