import type { Text } from "../store/index.ts";
import type { Language } from "./language.ts";

const INCOMPLETE = new Set(["of", "for", "with", "in", "and", "a", "the", "من", "في", "مع"]);
const USUAL_LENGTH = 2;

/** The beginning of a title as people would search for it: "set of dumbbells", not "set of". */
export function searchPhrase(title: Text, language: Language): string {
  const [name = ""] = title[language].split(/[,،:]/);
  const words = name.split(" ").filter((word) => !/\d.*\d/.test(word));
  let length = USUAL_LENGTH;
  while (length < words.length && INCOMPLETE.has((words[length - 1] ?? "").toLowerCase())) {
    length += 1;
  }
  return words.slice(0, length).join(" ").toLowerCase();
}
