import { eventually, startApp } from "src/app/testing";
import type { Agent } from "src/domain";
import { goBack, MainRoutes, ModalRoutes, navigate, ProtoolRoutes } from "src/navigation";
import { expect, it } from "vitest";
import { selectAvailableCredits } from "../credits/selectors";
import { handOverAds, inviteAgent, removeAgent } from "./actions";
import { agentAdsLoader } from "./ads/sagas";
import { selectAgentAds } from "./ads/selectors";
import { selectAgencyAgents } from "./selectors";

async function openAgents() {
  const app = await startApp({ as: "agencyOwner", flags: { EnableProtool: true } });
  navigate(ProtoolRoutes.AGENTS);
  await eventually(() =>
    expect(app.select(selectAvailableCredits) * app.select(selectAgencyAgents).length).toBeGreaterThan(0),
  );
  const [owner, agent] = app.select(selectAgencyAgents) as [Agent, Agent];
  return { app, owner, agent };
}

it("sends an invitation once, and lists the new agent", async () => {
  const { app } = await openAgents();
  navigate(MainRoutes.PROTOOL_INVITE_AGENT);
  const invitation = inviteAgent({ name: "Nada Rahal", email: "nada@example.com" });
  app.dispatch(invitation);
  app.dispatch(invitation);
  await eventually(() => expect(app.select(selectAgencyAgents).at(-1)?.name).toBe("Nada Rahal"));
  expect(app.sandbox.requests.list("/agent/invitation")).toHaveLength(1);
  expect(app.navigation.stack()).toEqual([MainRoutes.TAB]);
});

it("removes an agent once, and leaves the screen alone when the dialog was closed meanwhile", async () => {
  const { app, owner, agent } = await openAgents();
  const free = app.select(selectAvailableCredits);
  navigate(ModalRoutes.AGENT_ACTION_MODAL, { agent, shouldRemoveAgent: true, title: "", subtitle: "" });
  const removal = removeAgent({
    agentExternalID: agent.externalID,
    assignedAgentExternalID: owner.externalID,
  });
  app.dispatch(removal);
  app.dispatch(removal);
  goBack();
  navigate(MainRoutes.PROTOOL_INVITE_AGENT);
  await eventually(() =>
    expect(app.select(selectAgencyAgents)[0]?.totalAds).toBe(owner.totalAds + agent.totalAds),
  );
  await eventually(() => expect(app.select(selectAvailableCredits)).toBe(free + 200));
  expect(app.alerts).toEqual([]);
  expect(app.navigation.current().name).toBe(MainRoutes.PROTOOL_INVITE_AGENT);
});

it("says that a change failed, and after one that worked no longer lists the ads under their old agent", async () => {
  const { app, owner, agent } = await openAgents();
  await app.run(agentAdsLoader, { agent });
  await eventually(() => expect(app.select(selectAgentAds)).not.toHaveLength(0));
  const unassign = () => {
    navigate(ModalRoutes.UNASSIGN_AGENT_ADS_MODAL, { agent });
    app.dispatch(
      handOverAds({ agentExternalID: owner.externalID, currentAgentExternalID: agent.externalID }),
    );
  };

  app.sandbox.switches.addRule({ action: "fail", method: "PATCH", path: "/api/agency/", times: 1 });
  unassign();
  await eventually(() => expect(app.alerts).toMatchObject([{ message: "Failed to change agent" }]));
  expect(app.navigation.stack()).toEqual([MainRoutes.TAB]);

  unassign();
  await eventually(() => expect(app.select(selectAgentAds)).toHaveLength(0));
  await eventually(() => expect(app.navigation.stack()).toEqual([MainRoutes.TAB]));
  expect(app.select(selectAgencyAgents)[1]?.totalAds).toBe(0);
});
