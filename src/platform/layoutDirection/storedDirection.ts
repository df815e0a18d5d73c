export const ALLOWED_KEY = "device/allowRTL";
export const FORCED_KEY = "device/forceRTL";

const readFlag = (key: string) => typeof localStorage !== "undefined" && localStorage.getItem(key) === "true";

export const isRTL = readFlag(ALLOWED_KEY) && readFlag(FORCED_KEY);

export function turnPage(): void {
  if (typeof document !== "undefined") {
    document.documentElement.dir = isRTL ? "rtl" : "ltr";
  }
}
