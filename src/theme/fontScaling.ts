import { setDefaultFontScaling } from "src/kit";

/** Switches the system's own text scaling for all texts that do not choose for themselves. */
export function useFontScaling(allowFontScaling: boolean): void {
  setDefaultFontScaling(allowFontScaling);
}
