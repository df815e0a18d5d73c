import type { MessageContent, MessageModel } from "src/chatsdk";
import { expect, it } from "vitest";
import { toRows } from "./rows";

function message(
  xid: string,
  day: number,
  hour: number,
  content: MessageContent = { text: xid },
): MessageModel {
  const createdAt = new Date(2024, 4, day, hour).getTime();
  const state = { sending: false, warning: false };
  return { xid, roomXID: "room", senderXID: "me", content, createdAt, updatedAt: createdAt, ...state };
}

const [morning, evening, photos, answer] = [
  message("morning", 1, 0),
  message("evening", 1, 23),
  message("photos", 2, 0, { images: [{ url: "a" }, { url: "a", name: "b" }] }),
  message("answer", 2, 9),
];

it("gives each photo a row, also two of one address, and each day one date above its first row", () => {
  const rows = toRows([morning, evening, photos, answer]);
  expect(rows.map(({ key }) => key)).toEqual([
    "answer",
    "photos-1",
    "photos-0",
    "photos-date",
    "evening",
    "morning",
    "morning-date",
  ]);
  expect(rows[1]?.message.content).toEqual({ images: [{ url: "a", name: "b" }] });
});

it("shows where messages are still missing", () => {
  const rows = toRows([morning, evening, answer], answer);
  expect(rows.map(({ key }) => key)).toEqual([
    "answer",
    "answer-date",
    "hole",
    "evening",
    "morning",
    "morning-date",
  ]);
});

it("keeps all rows but the date of the oldest message when an older page lands", () => {
  const before = toRows([evening, photos, answer]);
  const after = toRows([morning, evening, photos, answer]);
  expect(before.filter((row) => !after.includes(row)).map(({ key }) => key)).toEqual(["evening-date"]);
});
