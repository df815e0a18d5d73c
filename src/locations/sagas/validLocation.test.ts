import { createTestStore } from "src/api/testing";
import { connectToSandbox } from "src/api/testing/sandbox";
import { ErrorTracker, SEARCH_INSTANCE } from "src/core";
import type { Category, Location } from "src/domain";
import { createCategory } from "src/domain/testing";
import "src/platform/testing";
import { initialSearchState, KnownSearchBackendName } from "src/search/engine";
import { afterAll, afterEach, describe, expect, it, vi } from "vitest";
import { fetchLocationByExternalID } from "./lookups";
import { moveLocationToFirstValidLevel } from "./validLocation";

const { sandbox } = await connectToSandbox();
afterAll(() => sandbox.close());
afterEach(() => vi.restoreAllMocks());

const closed = sandbox.store.locations.find(({ disabledCategoryIDs }) => !!disabledCategoryIDs);
const closedID = closed?.disabledCategoryIDs?.[0] ?? 0;
const belowClosed = createCategory(9001, "below-closed", { level: 1, parentID: closedID });
const open = createCategory(9002, "open");
const tree = [createCategory(closedID, "closed", { children: [belowClosed] }), open];
const downTo = (max: number): Category => ({ ...open, locationDepthLimits: { max } });
const country: Location = { id: 9003, externalID: "default", name: "Default", slug: "default", level: 0 };

function setUp({
  defaultLocations = [country],
  credentials = SEARCH_INSTANCE.elasticSearchCredentials,
} = {}) {
  const algolia = {
    ...initialSearchState,
    activeBackendName: KnownSearchBackendName.ELASTIC,
    backendOptions: { elastic: { url: SEARCH_INSTANCE.elasticSearchURL, credentials } },
  };
  return createTestStore({
    reducers: {
      algolia: () => algolia,
      categories: () => ({ data: tree }),
      defaultLocation: () => ({ data: defaultLocations }),
    },
  }).run;
}

const [location] = await setUp()(fetchLocationByExternalID, closed?.externalID ?? "").toPromise();

describe("the location of a search", () => {
  it.each([
    ["stays where it is closed to another category", open, location.level],
    ["moves up where it is closed to the category's branch", belowClosed, location.level - 1],
    ["moves up where it is closed to any category and none is chosen", null, location.level - 1],
    ["moves up to the category's deepest level", downTo(1), 1],
    ["takes a deepest level of 0 at its word", downTo(0), 0],
  ])("%s", async (_, category, level) => {
    const moved = await setUp()(moveLocationToFirstValidLevel, { category, location, page: 2 }).toPromise();
    expect(moved).toMatchObject({ category, location: location.hierarchy[level], page: 2 });
  });

  it.each([
    ["becomes the default location when the cluster refuses", [country], country],
    ["is kept when there is no default location either", [], location],
  ])("%s", async (_, defaultLocations, expected) => {
    const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
    const run = setUp({ defaultLocations, credentials: "somebody:else" });
    const moved = await run(moveLocationToFirstValidLevel, { category: downTo(1), location }).toPromise();
    expect(moved.location).toBe(expected);
    expect(report).toHaveBeenCalledOnce();
  });
});
