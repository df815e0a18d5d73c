import type { Desk } from "./desk.ts";
import { flagValue } from "./flags.ts";
import { addCredit } from "./wallet.ts";

/** An account that gets its first verified phone number finds money in its wallet, once. */
export function welcomeNewPhones(desk: Desk): void {
  const { store } = desk;
  const known = new Set(
    store.users.filter(({ phoneNumber }) => phoneNumber !== null).map(({ externalID }) => externalID),
  );
  store.users.watch((externalID) => {
    const user = store.users.get(externalID);
    const profile = desk.profile(externalID);
    if (!user?.phoneNumber || known.has(externalID) || profile.hadWelcomeGift) {
      return;
    }
    known.add(externalID);
    desk.changeProfile(externalID, { hadWelcomeGift: true });
    addCredit(desk, externalID, Number(flagValue(desk, "WalletTopUpAmount")) || 50);
  });
}
