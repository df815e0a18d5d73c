import { createResource } from "src/api";
import { eventually, type TestApp } from "src/app/testing";
import { testCommands } from "src/app/testing/testCommands";
import { CreditsConsumptionAction, Resource, type RootState } from "src/core";
import type { AdProductCreditCost, Agent } from "src/domain";
import { MainRoutes, ModalRoutes, navigate, ProtoolRoutes } from "src/navigation";
import { handOverAds, inviteAgent, removeAgent } from "src/protool/agents/actions";
import { selectAgencyAgents } from "src/protool/agents/selectors";
import { consumeCredits } from "src/protool/creditCosts/actions";
import { expect } from "vitest";

const asOwner = { as: "agencyOwner", flags: { EnableProtool: true } } as const;

/** Opens the agents' list; each attempt gets a new agent of its own. */
async function openAgents(app: TestApp) {
  const { agents, ads, users } = app.sandbox.store;
  const taken = (user: string) => agents.all().some(({ userExternalID }) => userExternalID === user);
  navigate(ProtoolRoutes.AGENTS);
  await eventually(() => expect(app.select(selectAgencyAgents)).not.toHaveLength(0));
  const [owner, member] = app.select(selectAgencyAgents) as [Agent, Agent];
  const shownAgent = (externalID: string) =>
    app.select(selectAgencyAgents).find((agent) => agent.externalID === externalID);
  return {
    owner,
    member,
    agents,
    ads,
    shownAgent,
    async hire(attempt: number): Promise<Agent> {
      const model = agents.get(member.externalID) ?? expect.unreachable();
      const externalID = `9000${attempt}`;
      const userExternalID = users.find((user) => user.name !== "" && !taken(user.externalID))?.externalID;
      agents.put({
        ...model,
        externalID,
        userExternalID: userExternalID ?? "",
        email: `agent-${attempt}@example.com`,
        assignedCredits: 0,
      });
      app.dispatch({ type: "AGENCYAGENTS/FETCH/INIT", reason: "USER_REFRESH" });
      return eventually(() => shownAgent(externalID) ?? expect.unreachable());
    },
  };
}

testCommands({
  inviteAgent: {
    ...asOwner,
    path: "/agent/invitation",
    async open(app) {
      const { agents, owner } = await openAgents(app);
      return (attempt) => {
        const email = `nada-${attempt}@example.com`;
        const isIt = (agent: { email?: string | null }) => agent.email === email;
        return {
          press: () => app.dispatch(inviteAgent({ name: "Nada Rahal", email })),
          held: () => agents.filter(isIt).length,
          shown: () => app.select(selectAgencyAgents).filter(isIt).length,
          done: 1,
          changeElsewhere: () => agents.remove("50150"),
          changeBeside: () => agents.update(owner.externalID, { assignedCredits: attempt }),
        };
      };
    },
  },
  deleteAgent: {
    ...asOwner,
    path: "/agent/",
    method: "DELETE",
    async open(app) {
      const { agents, owner, hire, shownAgent } = await openAgents(app);
      return async (attempt) => {
        const { externalID: agentExternalID } = await hire(attempt);
        return {
          press: () =>
            app.dispatch(removeAgent({ agentExternalID, assignedAgentExternalID: owner.externalID })),
          held: () => agents.get(agentExternalID) === undefined,
          shown: () => shownAgent(agentExternalID) === undefined,
          done: true,
          changeElsewhere: () => agents.remove(agentExternalID),
          changeBeside: () => agents.update(agentExternalID, { assignedCredits: 2 }),
        };
      };
    },
  },
  changeAgent: {
    ...asOwner,
    path: "/agent/",
    method: "PATCH",
    async open(app) {
      const { ads, owner, hire, shownAgent } = await openAgents(app);
      return async (attempt) => {
        const { externalID: agentExternalID } = await hire(attempt);
        const [first, second] = ads
          .filter((ad) => ad.agentExternalID === owner.externalID)
          .map(({ externalID }) => externalID);
        return {
          press: () => app.dispatch(handOverAds({ agentExternalID, adsExternalIDs: [first ?? ""] })),
          held: () => ads.filter((ad) => ad.agentExternalID === agentExternalID).length,
          shown: () => shownAgent(agentExternalID)?.totalAds,
          done: 1,
          changeElsewhere: () => ads.update(second ?? "", { agentExternalID }),
          doneAfterwards: 2,
          changeBeside: () => ads.update(first ?? "", { slug: "else" }),
        };
      };
    },
  },
  updateCredit: {
    ...asOwner,
    path: "/productCredit/",
    method: "POST",
    async open(app) {
      const { agents, hire, shownAgent } = await openAgents(app);
      return async (attempt) => {
        const agent = await hire(attempt);
        return {
          press: () => app.dispatch(createResource(Resource.CREDIT_INFO, { agent, credit: 10 })),
          held: () => agents.get(agent.externalID)?.assignedCredits,
          shown: () => shownAgent(agent.externalID)?.totalCredits,
          done: 10,
          changeElsewhere: () => agents.update(agent.externalID, { assignedCredits: 3 }),
          doneAfterwards: 3,
          changeBeside: () => agents.update(agent.externalID, { whatsappNumber: null }),
        };
      };
    },
  },
  consumeAdProductCredit: {
    ...asOwner,
    path: "/apply/",
    async open(app) {
      const { creditUses, ads: allAds } = app.sandbox.store;
      for (const { externalID } of allAds.filter(({ agencyExternalID }) => agencyExternalID !== null)) {
        allAds.update(externalID, { state: "active", activeProducts: {} });
      }
      navigate(ProtoolRoutes.ADS);
      const state = () => app.select((whole: RootState) => whole);
      await eventually(() => expect(state().agencyAds.data?.results.length).toBeGreaterThan(4));
      const ads = state().agencyAds.data?.results.filter(({ virtualState }) => virtualState === "active");
      return async (attempt) => {
        const ad = ads?.[attempt] ?? expect.unreachable();
        // The log may show the last use before its answer has arrived.
        await eventually(() => expect(app.navigation.stack()).not.toContain(ModalRoutes.RESOURCE_LOADING));
        navigate(MainRoutes.CREDITS_CONSUMPTION, { ad, action: CreditsConsumptionAction.PROMOTE });
        const costs = await eventually(() => state().adProductCreditCost.data ?? expect.unreachable());
        const [cost, otherCost] = costs as [AdProductCreditCost, AdProductCreditCost];
        const spend = (costID: string) => {
          const [model] = creditUses.all();
          const changes = {
            id: 90_000 + attempt,
            adExternalID: ad.externalID,
            costID,
            createdAt: Math.floor(Date.now() / 1000),
          };
          creditUses.put({ ...(model ?? expect.unreachable()), ...changes });
        };
        const isIt = (use: { adExternalID: string; costID: string }) =>
          use.adExternalID === ad.externalID && use.costID === cost.externalID;
        const used = creditUses.filter(isIt).length;
        return {
          press: () => app.dispatch(consumeCredits(ad, [cost])),
          held: () => creditUses.filter(isIt).length - used,
          shown: () => {
            const types = cost.productBundle.products.map(({ type }) => type).join();
            const log = state().creditConsumptionLog.data?.results ?? [];
            const isShown = (use: (typeof log)[number]) =>
              use.ad.externalID === ad.externalID && use.products.join() === types;
            return log.filter(isShown).length - used;
          },
          done: 1,
          changeElsewhere: () => {},
          changeBeside: () => spend(otherCost.externalID),
        };
      };
    },
  },
});
