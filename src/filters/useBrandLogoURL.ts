import { KORDA_API } from "src/core";
import { useColorSchemeSelect } from "src/theme";

/** The logo of a make, by the make's slug. */
export function useBrandLogoURL(slug: string): string {
  const ending = useColorSchemeSelect({ light: ".png", dark: "_dark.png" });
  return `${KORDA_API.thumbnailsURL}/static/logos/${encodeURIComponent(slug)}${ending}`;
}
