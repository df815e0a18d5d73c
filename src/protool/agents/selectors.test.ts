import type { RootState } from "src/core";
import { expect, it } from "vitest";
import { selectSortedFilteredAgents } from "./selectors";

const agents = [
  { externalID: "1", name: "Bassam Adel", adsCountByState: {}, totalAds: 9 },
  { externalID: "2", name: "adel", adsCountByState: { active: 2 }, totalAds: 2 },
  { externalID: "3", adsCountByState: { active: 2 }, totalAds: 3 },
];

it.each([
  [null, "123"],
  [{ freeTextSearch: "ADEL" }, "12"],
  [{ freeTextSearch: " adel" }, "1"],
  [{ freeTextSearch: "adel " }, "12"],
  [{ sortOption: "agentName" }, "321"],
  [{ sortOption: "activeAds" }, "231"],
  [{ sortOption: "totalAds" }, "132"],
  [{ sortOption: "agentName", freeTextSearch: "del" }, "21"],
])("with the filters %j the agents stand as %s", (draftFilters, order) => {
  const state = { agencyAgents: { data: agents }, agentsFilters: { draftFilters } } as unknown as RootState;
  expect(
    selectSortedFilteredAgents(state)
      .map(({ externalID }) => externalID)
      .join(""),
  ).toBe(order);
});
