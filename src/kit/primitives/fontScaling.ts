const defaults = { allowFontScaling: true };

/** Whether texts follow the system's text size when they don't say so themselves. */
export function setDefaultFontScaling(allowFontScaling: boolean): void {
  defaults.allowFontScaling = allowFontScaling;
}

export const defaultFontScaling = (): boolean => defaults.allowFontScaling;
