/*
 * Fixed strings for agencies, agents, leads, banners, matches and metrics. Each object is paired
 * with a type of the same name that is the union of its values, so one import serves as both value
 * and type. "as const" keeps the exact strings; without it the unions would widen to plain string.
 */
import type { ValueOf } from "./valueOf";

/**
 * The strings are lower case and must stay as they are, since comparisons are made with the value
 * and not the key.
 */
export const FeaturedBusinessProduct = {
  TITANIUM: "titanium",
  FEATURED: "featured",
  PREMIUM: "premium",
  FREE: "free",
} as const;
export type FeaturedBusinessProduct = ValueOf<typeof FeaturedBusinessProduct>;

export const FeaturedBusinessType = {
  REAL_ESTATE: "real-estate",
  UNKNOWN: "unknown",
} as const;
export type FeaturedBusinessType = ValueOf<typeof FeaturedBusinessType>;

/**
 * Key and value can differ: CERTIFIED stands for "syndicate_certification". Compare through the
 * constant, as FeaturedBusinessUtils does with hasRole.
 */
export const FeaturedBusinessRole = {
  CERTIFIED: "syndicate_certification",
  DISABLE_AD_CARD_LOGO: "disable_ad_card_logo",
  MANAGED_BY_EXTERNAL_SOURCE: "managed_by_external_source",
  ALLOW_AGENTS_WHATSAPP_NUMBER: "allow_agents_whatsapp_number",
} as const;
export type FeaturedBusinessRole = ValueOf<typeof FeaturedBusinessRole>;

/** Roles of an agency's agents; the backend writes them with a capital letter. */
export const AgentRoles = {
  AGENT_OR_BROKER: "Agent_or_broker",
  OWNER: "Owner",
} as const;
/**
 * The union holds "Agent_or_broker" and "Owner" in exactly that case; "owner" does not fit it.
 */
export type AgentRoles = ValueOf<typeof AgentRoles>;

/**
 * Choices for ordering a list of agents. The values are in camel case, unlike most strings here.
 */
export const AgentSortChoiceValue = {
  AGENT_NAME: "agentName",
  TOTAL_ADS: "totalAds",
  ACTIVE_ADS: "activeAds",
} as const;
export type AgentSortChoiceValue = ValueOf<typeof AgentSortChoiceValue>;

/** How a buyer got in touch about an ad. */
export const LeadType = {
  WHATSAPP: "whatsapp",
  PHONE: "phone",
  SMS: "sms",
  CHAT: "chat",
  EMAIL: "email",
} as const;
/**
 * A new lead type also needs a case in LeadUtils.getLeadTypeDisplayValue, or it will read as "All"
 * there.
 */
export type LeadType = ValueOf<typeof LeadType>;

/** What pressing a banner of the home page does. */
export const WidgetBannerAction = {
  IN_APP: "in_app",
  EXTERNAL: "external_link",
  NOT_CLICKABLE: "not_clickable",
} as const;
export type WidgetBannerAction = ValueOf<typeof WidgetBannerAction>;

/**
 * Three separate states, so "not completed" covers both a match under way and one that has not
 * begun.
 */
export const CricketMatchStatus = {
  STARTED: "started",
  COMPLETED: "completed",
  NOT_STARTED: "not_started",
} as const;
export type CricketMatchStatus = ValueOf<typeof CricketMatchStatus>;

/**
 * Phone, SMS and WhatsApp have the same strings as in LeadType, but chat and email have no entry
 * here, so a lead type can't be passed on unchecked.
 */
export const PlaudoMetricEntity = {
  AD: "ad",
  PHONE: "phone",
  SMS: "sms",
  WHATSAPP: "whatsapp",
} as const;
export type PlaudoMetricEntity = ValueOf<typeof PlaudoMetricEntity>;

export const PlaudoMetricSource = {
  SEARCH: "search",
  DETAILS: "details",
} as const;
export type PlaudoMetricSource = ValueOf<typeof PlaudoMetricSource>;

/**
 * Kept apart from the entity and the source, so that each of the three is chosen on its own.
 */
export const PlaudoMetricAction = {
  VIEW: "view",
  LEAD: "lead",
} as const;
export type PlaudoMetricAction = ValueOf<typeof PlaudoMetricAction>;

/**
 * One value for each mobile platform, with the platform as part of the string.
 */
export const PlaudoAppType = {
  MOBILE_IOS: "mobile_ios",
  MOBILE_ANDROID: "mobile_android",
} as const;
export type PlaudoAppType = ValueOf<typeof PlaudoAppType>;
