import { eventually, startApp } from "src/app/testing";
import type { RootState } from "src/core";
import { expect, it } from "vitest";
import { fetchOnPushNotificationReceivedSaga } from "./messages";

it("shows what a message tells of: a verdict on the person, and money in the wallet", async () => {
  const app = await startApp({ as: "buyer" });
  const state = () =>
    app.select(({ userVerification, walletBalance }: RootState) => ({
      status: userVerification.data?.status,
      balance: walletBalance.data?.balance,
    }));
  await eventually(() => expect(state()).toEqual({ status: "rejected", balance: expect.any(Number) }));
  const { profiles } = app.sandbox.store;
  const expiresAt = Date.now() / 1000 + 86_400;
  profiles.update(app.person("buyer").externalID, {
    verification: { status: "approved" },
    wallet: [{ value: 123, expiresAt }],
  });
  await app.run(fetchOnPushNotificationReceivedSaga, { type: "user_verification" });
  await eventually(() => expect(state().status).toBe("approved"));
  await app.run(fetchOnPushNotificationReceivedSaga, { type: "wallet_top_up" });
  await eventually(() => expect(state().balance).toBe(123));
});
