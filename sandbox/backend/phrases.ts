import type { Text } from "../store/index.ts";
import type { Language } from "./language.ts";

const INCOMPLETE = new Set(
  "of for with in and a the من في مع على إلى بغرفة بغرفتي ماك ثينك إتش إل إم بي تي".split(" "),
);
/** What says no more once its number is gone: "موديل 2015". */
const BESIDE_NUMBER = new Set(["موديل", "سعة", "غيغابايت"]);
const USUAL_LENGTH = 2;

/** The beginning of a title as people would search for it: "set of dumbbells", not "set of". */
export function searchPhrase(title: Text, language: Language): string {
  const [name = ""] = title[language].split(/[,،:]/);
  const words = name.split(" ").filter((word) => !/\d.*\d/.test(word) && !BESIDE_NUMBER.has(word));
  const isIncomplete = (last: number): boolean => {
    const word = words[last]?.toLowerCase() ?? "";
    // "With 3" goes on, "PlayStation 4" does not.
    return INCOMPLETE.has(word) || (/^\d$/.test(word) && isIncomplete(last - 1));
  };
  let length = USUAL_LENGTH;
  while (length < words.length && isIncomplete(length - 1)) {
    length += 1;
  }
  return words.slice(0, length).join(" ").toLowerCase();
}
