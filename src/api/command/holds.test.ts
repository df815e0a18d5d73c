import { expect, test } from "vitest";
import { holds } from "./holds";

const before = { title: "Red chair", price: 100 };
const cleaned = ["description"];

test.each<[string, boolean, object, object, Parameters<typeof holds>[2]?]>([
  ["spaces at the ends are cut", true, { name: "Port" }, { name: "Port " }],
  [
    "nothing is kept for what is empty",
    true,
    {},
    { notes: "", floor: 0, isHidden: false, tags: [], more: {} },
  ],
  ["numbers come back as texts", true, { price: "120" }, { price: 120 }],
  ["what wasn't sent may be anything", true, { city: "Tyre", id: 3 }, { city: "Tyre" }],
  ["another value", false, { city: "Tyre", notes: "" }, { city: "Sidon", notes: "" }],
  ["more filters than were sent", false, { filters: { price: 9, rooms: 2 } }, { filters: { price: 9 } }],
  ["another order of photos", false, { photos: ["a", "b"] }, { photos: ["b", "a"] }],
  [
    "others have changed what the edit left",
    true,
    { ...before, title: "Chair", price: 90 },
    { ...before, price: 90 },
    { before },
  ],
  [
    "others have changed the same to another end",
    false,
    { ...before, price: 80 },
    { ...before, price: 90 },
    { before },
  ],
  [
    "a phone number was taken out",
    true,
    { description: "Call me on [removed] any time" },
    { description: "Call me on 03123456 any time" },
    { before: { description: "Call me" }, cleaned },
  ],
  [
    "a text stands as before, much like the new one",
    false,
    { description: "Looked after well, and cheap" },
    { description: "Looked after well, and very cheap" },
    { before: { description: "Looked after well, and cheap" }, cleaned },
  ],
  [
    "another text altogether",
    false,
    { description: "Sold already, sorry" },
    { description: "Looked after well, and cheap" },
    { cleaned },
  ],
])("%s: %s", (_name, isHeld, record, sent, circumstances) => {
  expect(holds(record, sent, circumstances)).toBe(isHeld);
});
