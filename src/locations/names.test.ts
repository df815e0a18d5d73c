import { i18n, LocationRefineAction } from "src/core";
import type { Location } from "src/domain";
import { expect, it } from "vitest";
import { computeLocationDisplayName, computeLocationHitName, useLocationNameFromAd } from "./names";

const names = ["K", "R", "C", "N", "P"];
const nodes = names.map((name, level) => ({ id: level, externalID: `${level}`, name, slug: name, level }));
const locationOf = (name: string): Location => {
  const level = names.indexOf(name);
  return { id: level, externalID: "", name, slug: name, level, hierarchy: nodes.slice(0, level + 1) };
};

it.each([
  ["K", "K"],
  ["R", "R, K"],
  ["C", "C, R"],
  ["N", "N, C"],
  ["P", "P, C"],
])("%s is shown as %s, alone and on an ad", (name, expected) => {
  const location = locationOf(name);
  expect(computeLocationDisplayName(location)).toBe(expected);
  expect(useLocationNameFromAd({ location: location.hierarchy ?? [] })).toBe(expected);
  expect(useLocationNameFromAd({ location: [location] })).toBe(expected);
});

it("a place without a parent to show is named alone", () => {
  expect(computeLocationDisplayName({ ...locationOf("C"), hierarchy: undefined })).toBe("C");
  expect(computeLocationDisplayName({ ...locationOf("N"), hierarchy: nodes.slice(3, 5) })).toBe("N");
  expect(computeLocationDisplayName({ ...locationOf("C"), slug: "international" })).toBe("C");
  expect(computeLocationDisplayName(null)).toBeNull();
  expect(useLocationNameFromAd({ location: [] })).toBe("");
});

it("rows of the picker keep the marks of a match and name the whole of a place", () => {
  const { REFINE_AND_GO_BACK, REFINE_FOR_SELL_AND_GO_BACK } = LocationRefineAction;
  const hit = { ...locationOf("N"), _highlightResult: { name: [{ value: "<em>N</em>" }] } };
  expect(computeLocationHitName(hit, REFINE_AND_GO_BACK, i18n)).toBe("<em>N</em>, C");
  const all = { ...locationOf("C"), isSeeAllOption: true };
  expect(computeLocationHitName(all, REFINE_AND_GO_BACK, i18n)).toMatch(/^<em>See Ads in All .*<\/em>$/);
  expect(computeLocationHitName(all, REFINE_FOR_SELL_AND_GO_BACK, i18n)).toBe("C, R");
});
