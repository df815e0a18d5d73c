import { type Cookie, cookies } from "src/platform/cookies";
import { reported } from "./storage";

type CookieOptions = Omit<Cookie, "name" | "value">;

/** Some jars give back names and values only, with null in place of the rest. */
const knownOptions = new Map<string, CookieOptions>();

const complete = (cookie: Cookie): Cookie => ({ ...cookie, ...knownOptions.get(cookie.name) });

/** The cookies that the HTTP client and the web views share. Nothing here fails towards the caller. */
export const Cookies = {
  async set(url: string, name: string, value: string, options: CookieOptions = {}): Promise<void> {
    knownOptions.set(name, options);
    await reported(() => cookies.set(url, { name, value, ...options }));
  },

  async get(url: string, name: string): Promise<Cookie | undefined> {
    const cookie = (await reported(() => cookies.get(url)))?.[name];
    return cookie && complete(cookie);
  },

  async clearAll(): Promise<void> {
    await reported(() => cookies.clearAll());
  },

  /** The jar can only be emptied as a whole: the address's other cookies are set again, those of other addresses go. */
  async clear(url: string, names: readonly string[]): Promise<void> {
    await reported(async () => {
      const all = await cookies.get(url);
      await cookies.clearAll();
      for (const cookie of Object.values(all)) {
        if (!names.includes(cookie.name)) {
          await cookies.set(url, complete(cookie));
        }
      }
    });
  },
};
