import { queuePush } from "../push/outbox.ts";
import type { WalletCredit } from "../store/index.ts";
import { DAY } from "../time.ts";
import type { Desk } from "./desk.ts";
import { roundCents } from "./offers.ts";

const LIFE = 60 * DAY;

/** What can still be spent, the earliest to expire first. */
export const creditsOf = (desk: Desk, userExternalID: string): WalletCredit[] =>
  desk
    .profile(userExternalID)
    .wallet.filter(({ value, expiresAt }) => value > 0 && expiresAt > desk.now())
    .sort((first, second) => first.expiresAt - second.expiresAt);

export const balanceOf = (credits: readonly WalletCredit[]): number =>
  roundCents(credits.reduce((sum, { value }) => sum + value, 0));

/** Takes as much of the amount as there is, from what expires first, and answers what it took. */
export function spendCredit(desk: Desk, userExternalID: string, amount: number): number {
  let left = amount;
  const wallet = creditsOf(desk, userExternalID).map((credit) => {
    const taken = Math.min(left, credit.value);
    left = roundCents(left - taken);
    return { ...credit, value: roundCents(credit.value - taken) };
  });
  desk.changeProfile(userExternalID, { wallet });
  return roundCents(amount - left);
}

/** Tops a wallet up, and tells its owner in the notification centre and on the phone. */
export function addCredit(desk: Desk, userExternalID: string, value: number): void {
  const { store } = desk;
  const text = {
    en: `We added ${value} USD to your wallet. Use it to promote your ads.`,
    ar: `أضفنا مبلغ ${value} دولار إلى محفظتك. استخدمها للترويج لإعلاناتك.`,
  };
  const url = `${desk.origin}/wallet`;
  desk.changeProfile(userExternalID, {
    wallet: [...desk.profile(userExternalID).wallet, { value, expiresAt: desk.now() + LIFE }],
  });
  store.notifications.put({
    id: store.nextID(),
    userExternalID,
    text,
    image: null,
    url,
    createdAt: desk.now(),
    viewedAt: null,
    readAt: null,
  });
  queuePush(store, { userExternalID, type: "wallet_top_up", text, url });
}
