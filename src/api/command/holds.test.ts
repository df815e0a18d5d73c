import { expect, test } from "vitest";
import { holds } from "./holds";

const before = { title: "Red chair", price: 100 };

test.each<[string, boolean, object, object, object?]>([
  ["spaces at the ends are cut", true, { name: "Port" }, { name: "Port " }],
  ["a text was dictated", true, { notes: "As new" }, { notes: "As new\uFFFC" }],
  [
    "nothing is kept for what is empty",
    true,
    {},
    { notes: "", floor: 0, isHidden: false, tags: [], more: {} },
  ],
  ["a studio, which has no rooms, among homes of any size", false, { rooms: [] }, { rooms: ["0"] }],
  ["numbers come back as texts", true, { price: "120", floor: "0" }, { price: 120, floor: 0 }],
  ["e-mail addresses come back in small letters", true, { email: "a@b.com" }, { email: "A@b.com" }],
  ["what wasn't sent may be anything", true, { city: "Tyre", id: 3 }, { city: "Tyre" }],
  ["another value", false, { city: "Tyre", notes: "" }, { city: "Sidon", notes: "" }],
  ["more filters than were sent", false, { filters: { price: 9, rooms: 2 } }, { filters: { price: 9 } }],
  ["another order of photos", false, { photos: ["a", "b"] }, { photos: ["b", "a"] }],
  [
    "others have changed what the edit left",
    true,
    { ...before, title: "Chair", price: 90 },
    { ...before, price: 90 },
    before,
  ],
  [
    "others have changed the same to another end",
    false,
    { ...before, price: 80 },
    { ...before, price: 90 },
    before,
  ],
  [
    "phone numbers were taken out",
    true,
    { text: "Call [redacted phone number] (or [redacted phone number]" },
    { text: "Call [redacted phone number] (or +961 71-123-456" },
  ],
  [
    "a phone number stands where something else was sent",
    false,
    { text: "Call [redacted phone number]" },
    { text: "Call me in the app" },
  ],
  [
    "others have changed a few words of a text",
    false,
    { text: "Looked after well, and very cheap" },
    { text: "Looked after well, and cheap for cash" },
    { text: "Looked after well, and cheap" },
  ],
])("%s: %s", (_name, isHeld, record, sent, old) => {
  expect(holds(record, sent, old)).toBe(isHeld);
});

test("long texts are compared at once", () => {
  const held = { text: `${"[redacted phone number] ".repeat(5000)}!` };
  const start = performance.now();
  expect(holds(held, { text: `${"71 123 456 ".repeat(5000)}!` })).toBe(true);
  expect(holds(held, { text: `${"71 123 456 ".repeat(5000)}?` })).toBe(false);
  expect(holds({ text: "" }, { text: `${"@".repeat(50_000)} !` })).toBe(false);
  expect(performance.now() - start).toBeLessThan(1000);
});
