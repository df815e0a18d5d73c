import { eventually, startApp, type TestApp } from "src/app/testing";
import { expect, test } from "vitest";
import { setChatSafetyTips, setOffersNotifications, setShowPhoneNumberInAds } from "./actions";
import { selectUserSettings } from "./selectors";

const patches = ({ sandbox }: TestApp) =>
  sandbox.requests
    .list("/settings/")
    .filter(({ method }) => method === "PATCH")
    .map(({ body }) => JSON.parse(body ?? ""));

async function startLoaded() {
  const app = await startApp({ as: "buyer" });
  await eventually(() => expect(app.select(selectUserSettings)).not.toBeNull());
  const stored = () => app.sandbox.store.profiles.get(app.person("buyer").externalID)?.settings;
  return { app, stored };
}

test("a new user gets the app's language for pushes, once", async () => {
  const app = await startApp({ as: "newcomer" });
  await eventually(() => expect(patches(app)).toHaveLength(1));
  app.dispatch(setOffersNotifications(true));
  await eventually(() =>
    expect(patches(app)).toEqual([{ pushNotificationLanguage: "en" }, { offersNotificationsActive: true }]),
  );
  const mirrored = app.device.reports.filter(({ name }) => name === "offersNotificationSettings");
  expect(mirrored.at(-1)?.value).toBe(true);
});

test("changes show at once and all arrive in their order, also behind a slow one", async () => {
  const { app, stored } = await startLoaded();
  app.sandbox.switches.addRule({ action: "delay", delay: 200, method: "PATCH", times: 1 });
  app.dispatch(setShowPhoneNumberInAds(false));
  app.dispatch(setChatSafetyTips(false));
  app.dispatch(setShowPhoneNumberInAds(true));
  const expected = { showPhoneNumberInAds: true, chatSafetyTipsActive: false };
  expect(app.select(selectUserSettings)).toMatchObject(expected);
  await eventually(() => expect(patches(app)).toHaveLength(3));
  expect(stored()).toMatchObject(expected);
});

test("a change after a failed load brings the other settings along", async () => {
  const app = await startApp({
    as: "buyer",
    prepare: ({ switches }) =>
      void switches.addRule({ action: "fail", status: 400, path: "/settings/", times: 1 }),
  });
  await eventually(() => expect(app.errors).toHaveLength(1));
  app.dispatch(setOffersNotifications(false));
  await eventually(() =>
    expect(app.select(selectUserSettings)).toMatchObject({
      offersNotificationsActive: false,
      showPhoneNumberInAds: true,
    }),
  );
});

test.each([
  ["the first of two settings", [setShowPhoneNumberInAds(false), setChatSafetyTips(false)], { times: 1 }, 1],
  ["the second of two settings", [setShowPhoneNumberInAds(false), setChatSafetyTips(false)], { skip: 1 }, 1],
  ["both changes of one setting", [setChatSafetyTips(false), setChatSafetyTips(true)], {}, 2],
] as const)(
  "when the backend refuses %s, the app ends on what the backend holds",
  async (_name, changes, rule, warnings) => {
    const { app, stored } = await startLoaded();
    app.sandbox.switches.addRule({ action: "fail", status: 400, method: "PATCH", ...rule });
    changes.forEach((change) => void app.dispatch(change));
    await eventually(() => {
      expect([patches(app).length, app.toasts.length]).toEqual([2, warnings]);
      expect(app.select(selectUserSettings)).toEqual(stored());
    });
    expect(app.toasts[0]).toMatchObject({ type: "error", text1: "Oops!" });
  },
);
