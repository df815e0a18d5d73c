/*
 * Checks that a filter collection survives a trip through JSON, holds one filter per key and stays
 * as it was when copied. The shared location filter has a whole record as its value, so more than
 * a plain identifier is put to the test. The collections are built by chained calls, as refine
 * returns the collection itself.
 */
import { describe, expect, it } from "vitest";
import { FilterCollection } from "./collection";
import { ExactFilter, ExclusionFilter, ObjectExactFilter, PageFilter, QueryFilter } from "./kinds";

const location = { externalID: "2-5", name: "Beirut" };
const inBeirut = new ObjectExactFilter({ attribute: "location.externalID", value: location });

describe("a filter collection", () => {
  it("survives storage with its records and options", () => {
    const query = new QueryFilter({ value: "x5", fields: ["query"], fuzzy: { active: true, fuzziness: 1 } });
    const filters = new FilterCollection()
      .refine(inBeirut)
      .refine(query)
      .refine(new PageFilter({ value: 2 }));
    const rebuilt = new FilterCollection(JSON.parse(JSON.stringify(filters.serialize())));
    expect(rebuilt.equals(filters)).toBe(true);
    expect(rebuilt.getFilterValue("location.externalID")).toEqual(location);
    expect(rebuilt.getFilter("query")).toMatchObject({ fuzzy: query.fuzzy, fields: query.fields });
    // The rest of the stored filter is valid, so the error can come only from looking up its kind.
    expect(() => new FilterCollection({ a: { ...query.serialize(), type: "unheard of" } })).toThrow(
      "Unknown kind",
    );
  });

  it("holds one filter for each key", () => {
    const filters = new FilterCollection()
      .refine(inBeirut)
      .refine(new ExclusionFilter({ attribute: "externalID", key: "remarketingAdExternalID", value: "1" }))
      .refine(new ExactFilter({ attribute: "externalID", value: "2" }))
      .refine(new ExclusionFilter({ attribute: "location.externalID", value: "2-5" }));
    // The last exclusion shares the first filter's key, so it takes over that filter's place at
    // the front. The two filters on "externalID" both stay, because one has a key of its own.
    expect(filters.map(({ key, value }) => [key, value])).toEqual([
      ["location.externalID", "2-5"],
      ["remarketingAdExternalID", "1"],
      ["externalID", "2"],
    ]);
  });

  it("copies and picks without touching its source", () => {
    const filters = new FilterCollection().refine(inBeirut).refine(new PageFilter({ value: 2 }));
    expect(
      filters
        .copy(["page"])
        .refine(new PageFilter({ value: 9 }))
        .getFilterValue("page"),
    ).toBe(9);
    expect(filters.getFilterValue("page")).toBe(2);
    expect(filters.subset([]).serialize()).toEqual({});
    expect(filters.subset(["page"]).getFilterValue("location.externalID", "none")).toBe("none");
  });
});
