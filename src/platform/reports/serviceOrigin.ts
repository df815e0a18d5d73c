const built: unknown = import.meta.env?.EXPO_PUBLIC_ORIGIN;

/** Where outside services answer; null where there is no page. */
export const serviceOrigin: string | null =
  typeof location === "undefined" ? null : typeof built === "string" ? built : location.origin;
