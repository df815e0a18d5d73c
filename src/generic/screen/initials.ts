const ARABIC_LETTER = /\p{Script=Arabic}/u;
const ARTICLE = /^ال(?=..)/;
/** Keeps Arabic letters from joining into something that reads as a word. */
const NON_JOINER = "\u200c";

/** The first letters of the first and the last word. */
export function getInitials(name: string): string {
  const words = name.trim().split(/\s+/);
  const letters = [words[0], words.length > 1 ? words.at(-1) : ""].map(
    (word) => Array.from(word?.replace(ARTICLE, "") ?? "")[0] ?? "",
  );
  return letters.filter(Boolean).join(letters.some((letter) => ARABIC_LETTER.test(letter)) ? NON_JOINER : "");
}
