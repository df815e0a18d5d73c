/** A list on a phone is scrolled. */
export const useCountryKeys = (_list: unknown, _rowID: unknown): object => ({});
