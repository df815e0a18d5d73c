/*
 * Measures an open chat room with 2000 messages on a page the size of a phone. The messages are
 * said before the app starts, and a probe in the page counts the bubbles that are drawn anew.
 * Three things follow in order: typing a long draft, sending five short texts, and stepping back
 * to the first message while long tasks and straying rows are noted.
 */
import type { Browser, Page } from "@playwright/test";
import { field, findDeal, passTips, shown } from "../../e2e/chat/room.ts";
import { startApp } from "../../e2e/startApp";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { median, phone, print } from "./print.ts";
import { watchLongTasks } from "./watch.ts";

const MESSAGES = 2000;
const MOST_TURNS = 3000;

/** React tells its developer tools of each drawing. A bubble was drawn anew when its element got new properties. */
const probe = `{
  window.drawnBubbles = 0;
  const known = new WeakMap();
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = { supportsFiber: true, inject: () => 1, onCommitFiberRoot() {
    for (const bubble of document.querySelectorAll("[data-testid=chatBubble]")) {
      const props = bubble[Object.keys(bubble).find((key) => key.startsWith("__reactProps"))];
      window.drawnBubbles += known.has(bubble) && known.get(bubble) !== props ? 1 : 0;
      known.set(bubble, props);
    }
  } };
}`;

/**
 * The probe's count only grows, so the difference between two readings is what was drawn in
 * between.
 */
async function countDrawnBubbles(page: Page, during: () => Promise<void>): Promise<number> {
  const read = () => page.evaluate<number>("window.drawnBubbles");
  const before = await read();
  await during();
  return (await read()) - before;
}

/** Runs in the page: milliseconds from the press to the frame with the text in the list. */
async function send(button: HTMLElement, text: string): Promise<number> {
  const began = performance.now();
  button.click();
  // Looks once a frame and gives up after ten seconds, so a text that does not come shows as a
  // figure of about 10,000 ms instead of a hang.
  do {
    await new Promise(requestAnimationFrame);
  } while (
    [...document.querySelectorAll("[data-testid=chatMessage]")].at(-1)?.textContent !== text &&
    performance.now() - began < 10_000
  );
  return performance.now() - began;
}

/** Runs in the page: one step back. Answers how far a row in sight strayed from where the step should have put it. */
async function stepBack(list: HTMLElement): Promise<number> {
  const top = list.getBoundingClientRect().top;
  const row = [...list.querySelectorAll("[data-testid=chatBubble]")].findLast(
    (bubble) => bubble.getBoundingClientRect().top > top,
  );
  const [rowTop, offset] = [row?.getBoundingClientRect().top ?? 0, list.scrollTop];
  list.scrollTop -= 300;
  // The browser stops scrollTop at the end of the list, so the real step is read back. If only 120
  // of the 300 were left, a row at 400 belongs at 520, and the distance from there is the drift.
  const step = offset - list.scrollTop;
  await new Promise((done) => setTimeout(done, 40));
  // A row that the list has taken out of the page has no place to compare, and counts as no drift.
  return row?.isConnected ? Math.abs(row.getBoundingClientRect().top - rowTop - step) : 0;
}

export async function measureChatRoom(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const deal = findDeal(sandbox, 2);
  for (let number = 0; number < MESSAGES; number++) {
    deal.say(number % 3 === 0 ? deal.buyer : deal.seller, `Message ${number}.`);
  }
  const context = await browser.newContext({ ...phone, baseURL: sandbox.origin });
  // Has to be there before the app's scripts, as React looks for the hook when it loads.
  await context.addInitScript(probe);
  const page = await passTips(await startApp(await context.newPage(), sandbox, deal.asBuyer));
  await page.getByText(`Message ${MESSAGES - 15}.`).waitFor();

  const redrawn = await countDrawnBubbles(page, () =>
    field(page).pressSequentially("A long sentence. ".repeat(6)),
  );
  const times: number[] = [];
  // The texts differ, so that the one sent before cannot pass for the new one.
  for (const text of ["One", "Two", "Three", "Four", "Five"]) {
    await field(page).fill(text);
    times.push(await shown(page, "send").evaluate(send, text));
  }
  let drift = 0;
  const oldest = page.getByText("Message 0.");
  const readLongTasks = await watchLongTasks(page);
  // Looks for the oldest message in one turn of twenty, as each look is one more trip to the page.
  for (let turn = 0; turn < MOST_TURNS && (turn % 20 > 0 || (await oldest.count()) === 0); turn++) {
    drift = Math.max(drift, await page.getByTestId("messagesList").evaluate(stepBack));
  }
  const longTasks = await readLongTasks();
  // Fails here if the turns ran out before the first message came, so that no figures are printed
  // for part of the history.
  await oldest.waitFor();
  print("From the press to a sent text in the list", median(times), " ms", 50);
  print("Bubbles drawn anew while typing", redrawn, "", 0);
  print(`Tasks over 50 ms, back through ${MESSAGES} messages`, longTasks.length, "", 0);
  print("The list has moved when an older page landed", drift, " px", 1);
  await context.close();
}
