const SITE = "youtube";
const SHORT_LINKS = "youtu.be";

function parseAddress(link: string): URL | null {
  try {
    return new URL(link);
  } catch {
    return null;
  }
}

/** The id of the video that a link leads to; nothing for links to other sites and pages. */
export function parseYoutubeLink(link: string): string | undefined {
  const address = parseAddress(link);
  if (!address) {
    return undefined;
  }
  const { hostname, pathname, searchParams } = address;
  const isShortLink = hostname.includes(SHORT_LINKS);
  if (!isShortLink && !hostname.includes(SITE)) {
    return undefined;
  }
  if (isShortLink || pathname.includes("/shorts/") || pathname.includes("/embed/")) {
    return pathname.split("/").at(-1) || undefined;
  }
  return (pathname.includes("/watch") && searchParams.get("v")) || undefined;
}
