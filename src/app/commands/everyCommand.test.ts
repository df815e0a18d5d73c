import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";

const read = (folder: string, isWanted: RegExp) =>
  readdirSync(folder)
    .filter((name) => isWanted.test(name))
    .map((name) => readFileSync(join(folder, name), "utf8"))
    .join("\n");

/** What needs no line of its own, and why. Offers go through the chat service: src/chatsdk/client.test.ts holds them. */
const EXCEPTIONS: Record<string, string> = {
  addOrder: "An order costs nothing until it is paid, and src/packages/purchases.test.ts pays one.",
  acceptAdTerms: "Goes out by itself until it arrives; held by src/posting/posting.test.ts.",
  reportUser: "Shares its road with the report of an ad.",
  editProfilePicture: "Is sent again until it arrives, and replaces the picture before.",
  removeProfilePicture: "The same.",
  submitUserVerification: "Needs a camera; held by e2e/verification.",
  readNotification: "Marks what was seen, and tells nobody of a failure.",
  viewedNotifications: "The same.",
  leads: "Only asks.",
  buyerUsers: "Only asks.",
  userVerificationImagePresignedURL: "Only asks where a photo may go.",
};

test("every operation of the API that changes something has its line in a table of commands", () => {
  const operations = read(join(import.meta.dirname, "../../api/korda"), /^(?!.*test).*\.ts$/)
    .split(/\n {2}async /)
    .filter((body) => /this\.((post|put|patch)JSON|delete)\b/.test(body))
    .map((body) => body.slice(0, body.indexOf("(")));
  const tables = read(import.meta.dirname, /^(?!everyCommand).*\.test\.ts$/);
  expect(operations).toContain("submitAd");
  expect(operations.filter((name) => !(name in EXCEPTIONS) && !tables.includes(`\n  ${name}: `))).toEqual([]);
});
