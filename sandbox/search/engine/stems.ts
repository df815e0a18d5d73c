const KEEP_THEIR_E = [
  "avalanches",
  "caches",
  "canoes",
  "cliches",
  "headaches",
  "heartaches",
  "moustaches",
  "mustaches",
  "oboes",
  "porsches",
  "quiches",
  "shoes",
  "tranches",
];

/** "cars" → "car", "batteries" → "battery", "dresses" → "dress". */
export function stemEnglishPlural(word: string): string {
  if (!/.[^us]s$/.test(word)) {
    return word;
  }
  if (/..ies$/.test(word)) {
    return `${word.slice(0, -3)}y`;
  }
  const keepsE = KEEP_THEIR_E.some((kept) => word.endsWith(kept) || kept.endsWith(word));
  return word.slice(0, /(..x|.o|.[cs]h|.ss)es$/.test(word) && !keepsE ? -2 : -1);
}

const ARABIC_PREFIXES = ["ال", "وال", "بال", "كال", "فال", "لل", "و"];
const ARABIC_SUFFIXES = ["ها", "ان", "ات", "ون", "ين", "يه", "ية", "ه", "ة", "ي"];

/** Takes off the article and the common endings. */
export function stemArabic(word: string): string {
  const prefix = ARABIC_PREFIXES.find(
    (candidate) =>
      word.startsWith(candidate) && word.length >= (candidate.length === 1 ? 4 : candidate.length + 2),
  );
  return ARABIC_SUFFIXES.reduce(
    (stem, suffix) =>
      stem.endsWith(suffix) && stem.length >= suffix.length + 2 ? stem.slice(0, -suffix.length) : stem,
    word.slice(prefix?.length ?? 0),
  );
}

/** One form for letters that are written in several ways. */
export function normalizeArabic(word: string): string {
  return word
    .replace(/[\u0640\u064B-\u0652]/g, "")
    .replace(/[آأإ]/g, "ا")
    .replace(/ى/g, "ي")
    .replace(/ة/g, "ه");
}
