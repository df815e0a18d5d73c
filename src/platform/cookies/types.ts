export interface Cookie {
  name: string;
  value: string;
  domain?: string;
  path?: string;
  expires?: string;
}

/** The jar that the HTTP client and the web views share. */
export interface CookieJar {
  /** Whether the jar holds the cookies of that address: a page reaches those of its own host only. */
  reaches(url: string): boolean;
  set(url: string, cookie: Cookie): Promise<void>;
  /** By name, with as many attributes as the device tells. */
  get(url: string): Promise<Record<string, Cookie>>;
  clearAll(): Promise<void>;
}
