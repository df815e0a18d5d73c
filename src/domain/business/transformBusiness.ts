/*
 * Turns agency, agent and banner documents into the shapes the app uses. Agencies and agents are
 * localized first and only then have fields renamed or dropped, so the later steps handle texts in
 * one language.
 */
import { asList } from "../lists";
import { type Localized, localize } from "../localization";
import type {
  AgencyDocument,
  Agent,
  AgentDocument,
  FeaturedBusiness,
  LiteAgency,
  LiteAgencyDocument,
  WidgetBanner,
  WidgetBannerDocument,
} from "../types";

/** Takes an agency whose texts are in one language already. */
function completeAgency({ roles, owner, ...agency }: Localized<LiteAgencyDocument>): LiteAgency {
  // The owner's state is taken out only to keep it from ownerFields, and so from the result.
  const { external_id, user_external_id, state, ...ownerFields } = owner;
  return {
    ...agency,
    owner: { ...ownerFields, externalID: external_id, userExternalID: user_external_id },
  };
}

export const transformLiteAgency = (agency: LiteAgencyDocument): LiteAgency =>
  completeAgency(localize(agency));

/** An agent of an agency, with the number of their ads. */
export function transformAgentDTO(document: AgentDocument): Agent {
  // Localizing the agent covers the nested agency too, which is why completeAgency is called
  // directly below. With adsStatus { active: 3, sold: 2 } totalAds is 5; without adsStatus it is
  // 0.
  const { external_id, user_external_id, state, adsStatus, agency, ...agent } = localize(document);
  const adsCountByState = adsStatus ?? {};
  return {
    ...agent,
    externalID: external_id,
    userExternalID: user_external_id,
    adsCountByState,
    totalAds: Object.values(adsCountByState).reduce((total, count) => total + count, 0),
    roles: asList(agent.roles),
    agency: completeAgency(agency),
    totalCredits: agent.totalCredits ?? 0,
    usedCredits: agent.usedCredits ?? 0,
  };
}

export const transformWidgetBanner = ({ image_source, ...banner }: WidgetBannerDocument): WidgetBanner => ({
  ...banner,
  imageSource: image_source,
});

export const transformAgency = (agency: AgencyDocument): FeaturedBusiness => localize(agency);
