/*
 * Exercises credits through the routes and checks that every view of them agrees. One market is
 * opened for the whole file, so spending in one test is still there in the next; tests therefore
 * set the agent's credits themselves and compare with balances read on the spot. The ledger check
 * is the common yardstick: it compares balance, log and breakdown for each scope.
 */
import { beforeAll, expect, test } from "vitest";
import type { Ad, User } from "../store/index.ts";
import { type Market, openMarket } from "./testing/index.ts";

const AGENCY = "/api/agency/501";

let market: Market;
let admin: User;
let agent: User;

beforeAll(() => {
  market = openMarket();
  admin = market.userCalled("Samer Karam");
  agent = market.userCalled("Rita Fares");
});

const read = async (path: string, user = admin) => (await market.call(user, "GET", path)).body;

const assign = (credit: unknown, by = admin) =>
  market.call(by, "POST", `${AGENCY}/agentUser/${agent.externalID}/productCredit/`, { body: { credit } });

const apply = (ad: Ad, costs: string[], by = agent) =>
  market.call(by, "POST", `/api/listing/${ad.externalID}/adProductCreditCosts/apply/`, {
    body: { adProductCreditCostExternalIDs: costs },
  });

/**
 * Puts the same ad back in the wanted state without promotions, so that purchases of earlier tests
 * do not decide what is offered.
 */
function agentsAd(state: Ad["state"]): Ad {
  const ad = market.store.ads.find(({ agentExternalID }) => agentExternalID === "50101") as Ad;
  return market.store.ads.put({ ...ad, state, activeProducts: {} });
}

async function creditsLeft(): Promise<number> {
  const { total, consumed } = await read(`${AGENCY}/agent/${agent.externalID}/productCredit/`, agent);
  return total - consumed;
}

const sum = (rows: { consumption: number }[]) => rows.reduce((all, { consumption }) => all + consumption, 0);

/** Answers the agency's free credits. */
async function checkLedger(): Promise<number> {
  const { totalCredits, ownerConsumptions, agentsConsumptions, assignedToAgents } = await read(
    `${AGENCY}/productCredit/`,
  );
  const scopes = {
    all: ownerConsumptions + agentsConsumptions,
    self: ownerConsumptions,
    agents: agentsConsumptions,
  };
  for (const [scope, spent] of Object.entries(scopes)) {
    // The log is summed from one page, so the page has to be large enough to hold every use.
    const { results } = await read(`${AGENCY}/productCredit/consumptionLog?scope=${scope}&page_size=100`);
    expect([sum(results), sum(await read(`${AGENCY}/productCredit/breakDown?scope=${scope}`))]).toEqual([
      spent,
      spent,
    ]);
  }
  return totalCredits - ownerConsumptions - assignedToAgents;
}

test.each<[string, Ad["state"], string[], number]>([
  ["nothing", "active", [], 400],
  ["an unknown product", "active", ["gold"], 404],
  ["posting a live ad", "active", ["post"], 409],
  ["promoting a sold ad", "sold", ["elite-7"], 409],
  ["two ways to post", "limited", ["post", "post-featured-7"], 400],
  ["more than is left", "limited", ["post", "elite-7"], 402],
])("spending on %s is refused and costs nothing", async (_name, state, costs, status) => {
  // Sixteen credits cover "elite-7", which costs 12, but not "post" with it, so the last row fails
  // on the sum and not on a single price.
  await assign(16);
  const ad = agentsAd(state);
  expect((await apply(ad, costs)).status).toBe(status);
  expect([await creditsLeft(), market.store.ads.get(ad.externalID)?.state]).toEqual([16, state]);
});

test("only an admin hands out credits, and no more than there are", async () => {
  // The agent's unspent credits can be assigned again, so the limit is the free ones plus those.
  const most = (await checkLedger()) + (await creditsLeft());
  for (const credit of [-1, 1.5, "5", most + 1]) {
    expect((await assign(credit)).status).toBe(400);
  }
  expect((await assign(5, agent)).status).toBe(403);
  expect((await market.call(agent, "GET", `${AGENCY}/productCredit/breakDown?scope=all`)).status).toBe(403);
  await assign(most);
  expect([await checkLedger(), await creditsLeft()]).toEqual([0, most]);
});

test("balance, log and breakdown add up while credits are handed out and spent, and after the agent has left", async () => {
  await assign(50);
  const free = await checkLedger();
  const ad = agentsAd("limited");
  // Both purchases start together and only one may go through: the first posts the ad, after which
  // the second finds "post" no longer offered. One charge of 11 takes the agent from 50 to 39, and
  // the free credits stay as they were.
  const statuses = await Promise.all([apply(ad, ["post", "featured-7"]), apply(ad, ["post", "featured-7"])]);
  expect(statuses.map(({ status }) => status).sort()).toEqual([204, 409]);
  expect([await checkLedger(), await creditsLeft()]).toEqual([free, 39]);

  // The admin pays from the agency's side, so the free credits fall by 12 and the agent keeps 39.
  await apply(ad, ["elite-7"], admin);
  expect([await checkLedger(), await creditsLeft()]).toEqual([free - 12, 39]);

  // The 39 unspent credits return to the agency, while the 11 spent ones stay counted as the
  // agents'.
  await market.call(admin, "DELETE", `${AGENCY}/agent/50101/50100`);
  expect(await checkLedger()).toBe(free - 12 + 39);
});
