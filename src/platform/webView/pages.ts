import type { WebViewSource } from "./types.ts";

/** What a page given as text says to the app. */
type PageReport = { message: string } | { goesTo: string };

/** A page given as text shares the origin "null" with any page that it leads to; only this tells them apart. */
const SEAL = crypto.getRandomValues(new Uint32Array(4)).join("-");

/**
 * Runs in front of a page's own scripts: the channel to the app, and links, which the app decides on. It reaches nothing of
 * the app, as the frame has an origin of its own.
 */
const bridge = `<script>
(() => {
  const report = (content) => parent.postMessage({ ...content, seal: "${SEAL}" }, "*");
  window.ReactNativeWebView = { postMessage: (text) => report({ message: String(text) }) };
  addEventListener("message", (event) => {
    if (event.source === parent && typeof event.data?.run === "string") (0, eval)(event.data.run);
  });
  addEventListener("click", (event) => {
    const link = event.target.closest?.("a[href]");
    if (link && !link.target && !event.defaultPrevented && !link.getAttribute("href").startsWith("#")) {
      event.preventDefault();
      report({ goesTo: link.href });
    }
  });
})();
</script>`;

const escapeAttribute = (text: string) => text.replaceAll("&", "&amp;").replaceAll('"', "&quot;");

/** The file that takes a page given as text. */
export const TEXT_PAGE = "/textPage.html";

/** Puts the bridge and the base address where the page's head begins. */
export function preparePage({ html, baseUrl }: Extract<WebViewSource, { html: string }>): string {
  const base = baseUrl ? `<base href="${escapeAttribute(baseUrl)}">` : "";
  const start = /<head[^>]*>/i.exec(html) ?? /<html[^>]*>/i.exec(html) ?? /<!doctype[^>]*>/i.exec(html);
  const end = start ? start.index + start[0].length : 0;
  return html.slice(0, end) + base + bridge + html.slice(end);
}

/** A "javascript:" address would run with the rights of the app. */
export function isSafeAddress(address: string): boolean {
  try {
    return address !== "" && /^https?:$/.test(new URL(address, location.href).protocol);
  } catch {
    return false;
  }
}

/** Only pages of the app's own origin and those that it gave as text are heard. */
export function readReport({ data, origin }: MessageEvent<unknown>): PageReport | null {
  if (typeof data !== "object" || data === null) {
    return null;
  }
  if (origin !== location.origin && !("seal" in data && data.seal === SEAL)) {
    return null;
  }
  if ("message" in data && typeof data.message === "string") {
    return { message: data.message };
  }
  return "goesTo" in data && typeof data.goesTo === "string" ? { goesTo: data.goesTo } : null;
}

export function addressOf(source: WebViewSource): string {
  return "uri" in source ? source.uri : (source.baseUrl ?? "about:blank");
}

export function isSameSource(one: WebViewSource, other: WebViewSource): boolean {
  return JSON.stringify(one) === JSON.stringify(other);
}
