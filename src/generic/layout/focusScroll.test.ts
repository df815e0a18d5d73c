import { expect, it } from "vitest";
import { type FocusScene, planFocusScroll } from "./focusScroll";

const input = (top: number, keyboardTop: number | null, height = 50) => ({
  top,
  bottom: top + height,
  keyboardTop,
});

/** A long form under a header, scrolled by 400. */
const scene: Omit<FocusScene, "input"> = {
  frame: { top: 100, bottom: 800 },
  content: { top: -300, bottom: 2000 },
  footerHeight: 80,
  headroom: 30,
  extraHeight: 200,
  extraKeyboardHeight: 0,
};

it.each<[string, Partial<FocusScene> & Pick<FocusScene, "input">, number]>([
  ["stays where it is well in sight", { input: input(200, 500) }, 200],
  ["keeps the extra height to the keyboard", { input: input(600, 500) }, 250],
  ["and to what is added to that", { input: input(600, 500), extraKeyboardHeight: 100 }, 150],
  ["only clears the footer without a keyboard", { input: input(700, null) }, 666],
  ["gives up extra height for its label", { input: input(600, 300) }, 130],
  ["comes down for what it opens above itself", { input: input(130, 500), headroom: 160 }, 260],
  ["but never behind the footer", { input: input(130, 300), headroom: 160 }, 166],
  ["keeps its top when it is higher than the room", { input: input(600, 300, 400) }, 100],
  [
    "goes no further than the form's end",
    { input: input(600, 500), content: { top: -300, bottom: 1100 } },
    300,
  ],
  ["or its start", { input: input(140, 500), headroom: 160, content: { top: 90, bottom: 2000 } }, 150],
])("the focused input %s", (_, changes, expectedTop) => {
  const changed = { ...scene, ...changes };
  const { offset, roomAbove } = planFocusScroll(changed);
  const top = changed.frame.top + changed.input.top - changed.content.top - offset;
  expect({ top, roomAbove }).toEqual({ top: expectedTop, roomAbove: expectedTop - changed.frame.top });
});
