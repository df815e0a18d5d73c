import { loadResource, ResourceFetchReason } from "src/api";
import { eventually, startApp } from "src/app/testing";
import { Resource, type RootState } from "src/core";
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
