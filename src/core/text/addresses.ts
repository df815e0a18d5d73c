import { BRANDING } from "../config";
import { escapeRegex } from "./patterns";

export function isValidUrl(text: string): boolean {
  try {
    return Boolean(new URL(text));
  } catch {
    return false;
  }
}

/** The address without "user:password@". */
export function omitAuthFromURL(address: string): string {
  const url = new URL(address);
  if (!url.username && !url.password) {
    return address;
  }
  return `${url.protocol}//${url.host}${url.pathname}${url.search}${url.hash}`;
}

interface PaymentLinkResult {
  isValid: boolean;
  status: string | null;
}

/**
 * Whether the payment page is about to return to the marketplace after a success. The address has to begin with the
 * marketplace's own: one that only mentions it, say in its query, is somebody else's page.
 */
export function isPaymentSuccessLink(link: string): PaymentLinkResult {
  const path = `${BRANDING.canonicalUrl}/payments/packages/consume/ALL/success/`;
  const match = new RegExp(`^${escapeRegex(path)}[0-9]+/payment(?:$|[/#]|\\?(?:status=([A-Za-z]+))?)`).exec(
    link,
  );
  return { isValid: match !== null, status: match?.[1] ?? null };
}
