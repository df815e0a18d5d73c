import { expect, test } from "vitest";
import { cleanAdText, cleanTypedText } from "./adText";

test("an address that is typed letter by letter leaves nothing of itself", () => {
  const typed = [..."See https://example.com/a now"].reduce(
    (text, letter) => cleanTypedText(text + letter),
    "",
  );
  expect(typed).toBe("See  now");
});

test("emoji, links and the mark of dictation leave a text, the line after a link stays whole", () => {
  expect(cleanAdText("Nice\uFFFC 🚲 #1 *2 https://example.com/a?b\nCall me")).toBe("Nice  #1 *2 \nCall me");
});
