import { TolvikAuthScheme } from "src/core";

const knownSchemes: ReadonlySet<string> = new Set(Object.values(TolvikAuthScheme));

/** The challenge schemes that a "www-authenticate" header names, in its order; null when it names none. */
export function filterTolvikAuthSchemes(header: string): TolvikAuthScheme[] | null {
  const schemes = header.split(", ").filter((scheme): scheme is TolvikAuthScheme => knownSchemes.has(scheme));
  return schemes.length > 0 ? schemes : null;
}

export function parseTolvikAuthSchemes(response: Response): TolvikAuthScheme[] | null {
  const header = response.headers.get("www-authenticate");
  return header ? filterTolvikAuthSchemes(header) : null;
}
