import type { Page } from "@playwright/test";
import { shown } from "./room";

export const panel = (page: Page) => shown(page, "negotiation");

export const openOffers = (page: Page) => shown(page, "composerTabs").getByTestId("Make an offer").click();

export const typeAmount = (page: Page, amount: string) => shown(page, "priceInput").fill(amount);

export async function offer(page: Page, amount: string): Promise<void> {
  await typeAmount(page, amount);
  await shown(page, "submitOfferButton").click();
}

export async function counter(page: Page, amount: string): Promise<void> {
  await shown(page, "goToRejectOffer").click();
  await typeAmount(page, amount);
  await page.keyboard.press("Enter");
}
