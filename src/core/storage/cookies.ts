import { type Cookie, cookies } from "src/platform/cookies";
import { reported } from "./storage";

export type CookieOptions = Omit<Cookie, "name" | "value">;

/** The jar gives back names and values only. */
const knownOptions = new Map<string, CookieOptions>();

/** The cookies that the HTTP client and the web views share. Nothing here fails towards the caller. */
export const Cookies = {
  async set(url: string, name: string, value: string, options: CookieOptions = {}): Promise<void> {
    knownOptions.set(name, options);
    await reported(() => cookies.set(url, { name, value, ...options }));
  },

  async get(url: string, name: string): Promise<Cookie | undefined> {
    const value = (await reported(() => cookies.get(url)))?.[name];
    return value === undefined ? undefined : { name, value, ...knownOptions.get(name) };
  },

  async clearAll(): Promise<void> {
    await reported(() => cookies.clearAll());
  },

  /** The jar can only be emptied as a whole: the address's other cookies are set again, those of other addresses go. */
  async clear(url: string, names: readonly string[]): Promise<void> {
    await reported(async () => {
      const all = await cookies.get(url);
      await cookies.clearAll();
      for (const [name, value] of Object.entries(all)) {
        if (!names.includes(name)) {
          await cookies.set(url, { name, value, ...knownOptions.get(name) });
        }
      }
    });
  },
};
