export const Language = { ENGLISH: "en", URDU: "ur", ARABIC: "ar" } as const;
export type Language = (typeof Language)[keyof typeof Language];

export const RTLLanguages: readonly string[] = [Language.URDU, Language.ARABIC];

const NAMES: Readonly<Record<string, string>> = {
  [Language.ENGLISH]: "English",
  [Language.ARABIC]: "العربية",
  [Language.URDU]: "اردو",
};

/** The language's name in its own script. */
export const getLanguageName = (language: string): string | null => NAMES[language] ?? null;

export const isRTLLanguage = (language: string): boolean => RTLLanguages.includes(language);
