const SITE = "youtube";
const SHORT_LINKS = "youtu.be";

/** The id of the video that a link leads to; nothing for links to other sites and pages. */
export function parseYoutubeLink(link: string): string | undefined {
  if (!URL.canParse(link)) {
    return undefined;
  }
  const { hostname, pathname, searchParams } = new URL(link);
  const isShortLink = hostname.includes(SHORT_LINKS);
  if (!isShortLink && !hostname.includes(SITE)) {
    return undefined;
  }
  if (isShortLink || pathname.includes("/shorts/") || pathname.includes("/embed/")) {
    return pathname.split("/").at(-1) || undefined;
  }
  return (pathname.includes("/watch") && searchParams.get("v")) || undefined;
}
