import { createResource, loadResource, ResourceFetchReason } from "src/api";
import { eventually } from "src/app/testing";
import { Resource } from "src/core";
import type { Agent } from "src/domain";
import { MainRoutes, navigate, ProtoolRoutes } from "src/navigation";
import { expect, it } from "vitest";
import { selectAgencyAgents } from "../agents/selectors";
import { startTool } from "../testing";
import { selectAvailableCredits } from "./selectors";

it("tells what the agency has left also when the page beneath reads the balance again meanwhile", async () => {
  const app = await startTool();
  navigate(ProtoolRoutes.AGENTS);
  await eventually(() => expect(app.select(selectAgencyAgents)).not.toHaveLength(0));
  await eventually(() => expect(app.select(selectAvailableCredits)).toBe(601));
  const agent = app.select(selectAgencyAgents)[1] as Agent;
  navigate(MainRoutes.PROTOOL_AGENT_DETAILS, { agent });
  navigate(MainRoutes.PROTOOL_UPDATE_CREDITS, { agent });
  app.sandbox.switches.addRule({ action: "delay", method: "GET", path: "/productCredit/", delay: 100 });

  app.dispatch(createResource(Resource.CREDIT_INFO, { agent, credit: 20 }));
  await eventually(() => expect(app.state().creditInfo.fetch.status).toBe("LOADING"));
  app.dispatch(loadResource(Resource.CREDIT_INFO, ResourceFetchReason.BACKGROUND_REFRESH));

  await eventually(() =>
    expect(app.toasts).toMatchObject([
      { text1: "180 credits removed from Rita Fares", text2: "Agency available credits: 781" },
    ]),
  );
});
