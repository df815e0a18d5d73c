/** What runs from left to right within an Arabic line: phone numbers, Latin words with their numbers, and lone numbers. */
const LATIN_PARTS = /(\u202d[^\u202c]*\u202c|\d*[A-Za-z](?:[ -~]*[A-Za-z0-9])?|\d(?:[\d.,:/]*\d)?)/;

/** Every second part is one that runs from left to right. */
export const splitAtLatin = (arabic: string): string[] => arabic.split(LATIN_PARTS);
