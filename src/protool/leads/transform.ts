import { formatNumber, withCurrency } from "src/core";
import type { LeadDocument } from "src/domain";
import type { ProToolLead } from "./types";

function readAttributes({ attributes }: LeadDocument): { ad_title?: string } | null | undefined {
  try {
    return typeof attributes === "string" ? JSON.parse(attributes) : attributes;
  } catch {
    // The attributes hold no more than a spare title, so the lead is still worth showing.
    return null;
  }
}

function formatPrice({ listing_price, listing_currency }: LeadDocument): string | null {
  const price = Number(listing_price);
  if (!price) {
    return null;
  }
  return listing_currency ? withCurrency(formatNumber(price), listing_currency) : formatNumber(price);
}

export function transformLead(document: LeadDocument, lastSeen: number | null): ProToolLead {
  const datetime = Date.parse(document.time_sent_local);
  return {
    type: document.lead_type_sk,
    externalID: document.lead_id,
    datetime,
    ad: {
      externalID: document.listing_id,
      title: document.listing_title ?? readAttributes(document)?.ad_title ?? document.listing_id,
      price: formatPrice(document),
      coverPhoto: { url: document.listing_image_path ?? null },
    },
    agent: { id: document.user_id, name: document.user_name },
    agencyID: document.agency_id,
    name: document.buyer_name ?? null,
    userExternalID: document.buyer_id,
    phoneNumber: document.buyer_phone ?? null,
    recordingURL: document.call_recording_url ?? null,
    isNewLead: lastSeen === null || datetime > lastSeen,
  };
}
