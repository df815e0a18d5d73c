type QueryValue =
  | string
  | number
  | boolean
  | null
  | undefined
  | readonly QueryValue[]
  | { readonly [key: string]: QueryValue };
export type QueryParameters = { readonly [key: string]: QueryValue };

/** Leaves only letters, digits and "-._~" as they are. */
function encode(text: string): string {
  return encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

function toPairs(key: string, value: QueryValue): string[] {
  if (value === null || value === undefined) {
    return [];
  }
  if (Array.isArray(value)) {
    return value.flatMap((element: QueryValue) => toPairs(key, element));
  }
  if (typeof value === "object") {
    return Object.entries(value).flatMap(([inner, innerValue]) => toPairs(`${key}[${inner}]`, innerValue));
  }
  return [`${encode(key)}=${encode(String(value))}`];
}

/** The query string with its "?", or nothing. Lists repeat their key. */
export function buildParameters(parameters: QueryParameters): string {
  const pairs = Object.entries(parameters).flatMap(([key, value]) => toPairs(key, value));
  return pairs.length > 0 ? `?${pairs.join("&")}` : "";
}
