import { i18n, Language } from "src/core";
import { afterEach, expect, it } from "vitest";
import { transformBuyingDeliveryOrder } from "../delivery/transformDelivery";
import type { AgentDocument, DeliveryOrderDocument } from "../types";
import { transformAdModerationDetails, transformPopularSearches } from "../users/transformUsers";
import { FeaturedBusinessUtils } from "./featuredBusinessUtils";
import { transformAgentDTO } from "./transformBusiness";

afterEach(() => {
  i18n.language = Language.ENGLISH;
});

const agent: AgentDocument = {
  external_id: "a1",
  user_external_id: "u1",
  name: "Sami",
  name_l1: "سامي",
  state: "active",
  adsStatus: { active: 3, pending: 2 },
  phoneNumber: "+9613000000",
  totalCredits: null,
  agency: {
    externalID: "30",
    name: "Cedar",
    name_l1: "الأرز",
    roles: [],
    owner: { external_id: "a9", user_external_id: "u9", name: "Rima", name_l1: "ريما", state: "active" },
  },
};

it.each([
  [Language.ENGLISH, "Sami", "Cedar", "Rima"],
  [Language.ARABIC, "سامي", "الأرز", "ريما"],
])("agents come with their agency and their ads in %s", (language, name, agencyName, ownerName) => {
  i18n.language = language;
  expect(transformAgentDTO(agent)).toStrictEqual({
    externalID: "a1",
    userExternalID: "u1",
    name,
    phoneNumber: "+9613000000",
    adsCountByState: { active: 3, pending: 2 },
    totalAds: 5,
    roles: [],
    totalCredits: 0,
    usedCredits: 0,
    agency: {
      externalID: "30",
      name: agencyName,
      owner: { externalID: "a9", userExternalID: "u9", name: ownerName },
    },
  });
});

it("delivery orders name their ad in the active language", () => {
  const order = {
    id: 1,
    status: "new",
    ad: { externalID: "17", title: "Sofa", title_l1: "أريكة", extraFields: { price: 5 } },
  } as DeliveryOrderDocument;
  i18n.language = Language.ARABIC;
  expect(transformBuyingDeliveryOrder(order)).toEqual({
    id: 1,
    status: "new",
    ad: { externalID: "17", title: "أريكة", extraFields: { price: 5 } },
  });
});

it("moderation details stay in the language that they were asked in", () => {
  i18n.language = Language.ARABIC;
  expect(transformAdModerationDetails({ longMessage: "سبب", longMessage_l1: "Reason" })).toEqual({
    longMessage: "سبب",
  });
});

it("popular searches are those of the first record", () => {
  expect(
    transformPopularSearches([
      { popularSearchEntry: [{ value: "sofa" }] },
      { popularSearchEntry: [{ value: "car" }] },
    ]),
  ).toEqual([{ value: "sofa" }]);
  expect(transformPopularSearches([])).toEqual([]);
});

it("agencies were founded in the year in UTC", () => {
  expect(FeaturedBusinessUtils.getCreatedAtYear({ createdAt: "2019-12-31T22:30:00Z" })).toBe(2020);
  expect(FeaturedBusinessUtils.getCreatedAtYear({ createdAt: "long ago" })).toBeNull();
});
