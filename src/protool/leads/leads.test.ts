import { loadResource, ResourceFetchReason } from "src/api";
import { eventually, startApp } from "src/app/testing";
import { Resource, type RootState } from "src/core";
import { navigate, ProtoolRoutes } from "src/navigation";
import { expect, test } from "vitest";

test("a failed page of leads is asked for again, and nothing is asked for past the end", async () => {
  const app = await startApp({ as: "agencyOwner" });
  const leads = () => app.select((state: RootState) => state.protoolLeads);
  const loadMore = async (status: string) => {
    const params = { page: leads().nextPage ?? 0 };
    app.dispatch(loadResource(Resource.PROTOOL_LEADS, ResourceFetchReason.LOAD_NEXT_PAGE, params));
    await eventually(() => expect(leads().fetch).toMatchObject({ status, params }));
    return [leads().data?.length, leads().nextPage];
  };
  navigate(ProtoolRoutes.LEADS);
  await eventually(() => expect(leads().data).toHaveLength(20));

  app.sandbox.switches.addRule({ action: "fail", path: "/api/protool/agent/leads", times: 1 });
  expect(await loadMore("FAILED")).toEqual([20, 2]);
  expect(await loadMore("SUCCESS")).toEqual([40, 3]);
  expect(await loadMore("SUCCESS")).toEqual([45, 4]);
  expect(await loadMore("SUCCESS")).toEqual([45, null]);
});
