import type { Locator, Page } from "@playwright/test";
import type { MessageContent } from "src/chatsdk/types";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { findPerson } from "../../sandbox/testing.ts";
import { shown } from "../helpers";

export { shown };

export const bubble = (page: Page, text: string): Locator =>
  page.getByTestId("chatBubble").filter({ hasText: text, visible: true });

export const field = (page: Page): Locator => shown(page, "Type a message");

export async function write(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  await shown(page, "send").click();
}

/** Presses a button of the sheet or alert in front. */
export const choose = (page: Page, name: string): Promise<void> =>
  page
    .getByRole("dialog")
    .or(page.getByRole("alertdialog"))
    .getByRole("button", { name, exact: true })
    .last()
    .click();

/** The first room after a start opens under the safety tips. */
export async function passTips(page: Page): Promise<Page> {
  await page.getByTestId("continueToChatButton").click();
  await page.getByTestId("continueToChatButton").waitFor({ state: "detached" });
  return page;
}

/** Until the sandbox's faults are cleared. */
export async function loseConnection(page: Page, { chat }: RunningSandbox, userXID: string): Promise<void> {
  chat.faults.add({ userXID, name: "connect", code: "server_error", times: 100 });
  chat.drop(userXID, "close");
  await page.getByText("Chat is initializing").filter({ visible: true }).waitFor();
}

/** The buyer, the seller and one of the seller's ads, about which the two have not talked yet. */
export function findDeal(sandbox: RunningSandbox, position = 0) {
  const [buyer, seller] = [findPerson(sandbox, "buyer").externalID, findPerson(sandbox, "seller").externalID];
  const ads = sandbox.store.ads.all().filter((ad) => ad.userExternalID === seller && ad.state === "active");
  const adXID = ads[position]?.externalID ?? "";
  const findRoom = () => sandbox.chat.archive.roomsOf(buyer).find((room) => room.adXID === adXID);
  const send = (userXID: string, content: MessageContent) =>
    sandbox.chat.call(userXID, "send_message", { adXID, roomXID: findRoom()?.id, content });
  return {
    buyer,
    seller,
    adXID,
    asBuyer: { as: "buyer", link: `/chat/user/${seller}/${adXID}` } as const,
    asSeller: { as: "seller", link: `/chat/user/${buyer}/${adXID}` } as const,
    send,
    say: (userXID: string, text: string) => send(userXID, { text }),
    /** What the service holds, oldest first. */
    contents() {
      const room = findRoom();
      return room ? sandbox.chat.archive.messagesOf(room).map(({ content }) => content) : [];
    },
  };
}
