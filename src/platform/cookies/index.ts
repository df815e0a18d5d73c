import type { Cookie, CookieJar } from "./types.ts";

export type * from "./types.ts";

function readAll(): Record<string, string> {
  const pairs = document.cookie.split("; ").filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => {
      const [name = "", ...value] = pair.split("=");
      return [name, value.join("=")];
    }),
  );
}

function isOwnHost(url: string): boolean {
  return typeof location === "undefined" || new URL(url, location.href).hostname === location.hostname;
}

function write({ name, value, domain, path = "/", expires }: Cookie): void {
  const attributes = [
    location.protocol === "https:" && "secure",
    `path=${path}`,
    domain && `domain=${domain}`,
    expires && `expires=${new Date(expires).toUTCString()}`,
  ];
  // biome-ignore lint/suspicious/noDocumentCookie: the asynchronous cookie store is missing in some browsers.
  document.cookie = [`${name}=${value}`, "samesite=lax", ...attributes.filter(Boolean)].join("; ");
}

function hasPassed(expires: string | undefined): boolean {
  return expires !== undefined && Date.parse(expires) <= Date.now();
}

/** The domains and paths under which a cookie that this page sees may have been set. */
function possiblePlaces(): Pick<Cookie, "domain" | "path">[] {
  const labels = location.hostname.split(".");
  const domains = [undefined, ...labels.slice(0, -1).map((_, index) => labels.slice(index).join("."))];
  const segments = location.pathname.split("/").filter(Boolean);
  const paths = ["/", ...segments.map((_, index) => `/${segments.slice(0, index + 1).join("/")}`)];
  return domains.flatMap((domain) => paths.map((path) => ({ domain, path })));
}

export const cookies: CookieJar = {
  reaches: isOwnHost,
  async set(url, cookie) {
    if (!isOwnHost(url)) {
      throw new Error(`No access to the cookies of ${new URL(url).hostname}`);
    }
    write(cookie);
    // Browsers drop a cookie that is too long or malformed without a word.
    if (!hasPassed(cookie.expires) && readAll()[cookie.name] !== cookie.value) {
      throw new Error(`The browser refused the cookie ${cookie.name} (${cookie.value.length} characters)`);
    }
  },
  async get(url) {
    const values = isOwnHost(url) ? readAll() : {};
    return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { name, value }]));
  },
  async clearAll() {
    const expires = new Date(0).toUTCString();
    for (const name of Object.keys(readAll())) {
      for (const place of possiblePlaces()) {
        write({ name, value: "", expires, ...place });
      }
    }
  },
};
