const pageSchemes = new Set(["http:", "https:"]);

/** Schemes of the apps that this one hands addresses to. */
const appSchemes = new Set([
  "tel:",
  "sms:",
  "mailto:",
  "geo:",
  "whatsapp:",
  "market:",
  "itms-apps:",
  "maps:",
  "comgooglemaps:",
]);

type AddressKind = "page" | "app" | "refused";

function readScheme(url: string): string {
  try {
    return new URL(url).protocol;
  } catch {
    return "";
  }
}

export function classify(url: string): AddressKind {
  const scheme = readScheme(url);
  if (pageSchemes.has(scheme)) {
    return "page";
  }
  return appSchemes.has(scheme) ? "app" : "refused";
}
