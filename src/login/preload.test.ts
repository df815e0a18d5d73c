import { SAMPLE_PASSWORD } from "sandbox/store/sample/people";
import { loadResource, ResourceFetchReason } from "src/api";
import { eventually, startApp } from "src/app/testing";
import { Resource, type RootState } from "src/core";
import { loginWithEmail, loginWithPassword, selectUserProfile } from "src/session";
import { expect, it, onTestFinished, vi } from "vitest";

it("refreshes a list on request, also when the token has to be renewed for it", async () => {
  const app = await startApp({ as: "seller" });
  const favorites = () => app.select((state: RootState) => state.favorites);
  await eventually(() => expect(favorites().fetch.status).toBe("SUCCESS"));
  const loads = () => app.sandbox.requests.list("/favorites/").length;
  const before = loads();

  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + 6 * 60_000 });
  onTestFinished(() => void vi.useRealTimers());
  const { externalID: userExternalID } = app.person("seller");
  app.dispatch(loadResource(Resource.FAVORITES, ResourceFetchReason.USER_REFRESH, { userExternalID }));
  await eventually(() => expect(loads()).toBe(before + 1));
  expect(favorites().data).not.toBeNull();
});

it("repeats a request whose token the backend refuses, with a new one", async () => {
  const app = await startApp({ as: "seller" });
  const favorites = () => app.select((state: RootState) => state.favorites);
  await eventually(() => expect(favorites().fetch.status).toBe("SUCCESS"));
  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + 60_000 });
  onTestFinished(() => void vi.useRealTimers());
  app.sandbox.requests.clear();
  app.sandbox.switches.addRule({ action: "fail", status: 401, path: "/favorites/", times: 1 });
  const { externalID: userExternalID } = app.person("seller");
  app.dispatch(loadResource(Resource.FAVORITES, ResourceFetchReason.USER_REFRESH, { userExternalID }));
  const statuses = (path: string) => app.sandbox.requests.list(path).map(({ status }) => status);
  await eventually(() => expect(statuses("/favorites/")).toEqual([401, 200]));
  expect(statuses("openid-connect/token")).toEqual([200]);
});

it("loads a person's records, whatever stands for their birthday", async () => {
  const app = await startApp();
  const { externalID, email } = app.person("buyer");
  app.sandbox.store.users.update(externalID, { birthday: "unknown" });
  app.dispatch(loginWithEmail());
  app.dispatch(loginWithPassword({ email: email ?? "" }, SAMPLE_PASSWORD));
  await eventually(() => expect(app.select((state) => state.favorites.fetch.status)).toBe("SUCCESS"));
  expect(app.select(selectUserProfile)?.birthday).toBeUndefined();
});
