import CookieManager from "@preeternal/react-native-cookie-manager";
import { Platform } from "react-native";
import type { Cookie, CookieJar } from "./types.ts";

export type * from "./types.ts";

/** On iOS the web views keep a jar of their own beside that of the HTTP client. */
const jars = Platform.OS === "ios" ? [false, true] : [false];

export const cookies: CookieJar = {
  reaches: () => true,
  async set(url, cookie) {
    await Promise.all(jars.map((ofWebViews) => CookieManager.set(url, cookie, ofWebViews)));
  },
  get: (url): Promise<Record<string, Cookie>> => CookieManager.get(url),
  async clearAll() {
    await Promise.all(jars.map((ofWebViews) => CookieManager.clearAll(ofWebViews)));
  },
};
