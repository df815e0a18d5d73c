import { DAY } from "../time.ts";
import type { Desk } from "./desk.ts";
import { flagValue } from "./flags.ts";

const LIFE = 60 * DAY;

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
    const value = Number(flagValue(desk, "WalletTopUpAmount")) || 50;
    desk.changeProfile(externalID, {
      hadWelcomeGift: true,
      wallet: [...profile.wallet, { value, expiresAt: desk.now() + LIFE }],
    });
    store.notifications.put({
      id: store.nextID(),
      userExternalID: externalID,
      text: {
        en: `We added ${value} USD to your wallet. Use it to promote your ads.`,
        ar: `أضفنا ${value} دولارًا إلى محفظتك. استخدمها للترويج لإعلاناتك.`,
      },
      image: null,
      url: `${desk.origin}/wallet`,
      createdAt: desk.now(),
      viewedAt: null,
      readAt: null,
    });
  });
}
