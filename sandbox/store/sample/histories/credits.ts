import { DAY } from "../../../time.ts";
import { ALL_CREDIT_COSTS } from "../../creditCosts.ts";
import type { Agent } from "../../records.ts";
import { createAccount } from "../../user.ts";
import type { Scene } from "./index.ts";

const USUAL = [
  "post-featured-7",
  "post",
  "post-elite-30",
  "featured-7",
  "featured-15",
  "elite-7",
  "auto-boost-7",
];
/** What the credits went on, use by use: every kind of product is among it. */
const SPENT_ON = [
  ...USUAL,
  ...USUAL,
  ...[
    "post-featured-7",
    "post-auto-boost-1",
    "post-elite-30",
    "featured-7",
    "featured-15",
    "elite-7",
    "refresh",
  ],
  ...USUAL.slice(0, 4),
];
const FIRST_USE_ID = 8000;
/** How long ago the first uses were; the others lie three days apart. */
const FIRST_AGES = [60, 3 * DAY, 61 * DAY];

/** What the agents have left, in their order after the owner. */
const CREDITS_LEFT = [200, 120];

/** Colleagues who have no ads yet. */
const NEWCOMERS = [
  "Adel Hamadeh",
  "Bassam Kassab",
  "Celine Abi Nader",
  "Yara Tabet",
  "Imad Zein",
  "Mira Obeid",
  "نجوى حيدر",
];

function hireNewcomers({ tables, known }: Scene, agencyExternalID: string): void {
  const { createdAt, passwordHash, realmRoles } = known.agencyAgent;
  NEWCOMERS.forEach((name, index) => {
    const email = `agent${index + 1}@agency${agencyExternalID}.example.com`;
    const externalID = `${index}a9e0700-0000-4000-8000-000000000000`;
    tables.users.create(
      createAccount({ externalID, name, email, emailVerified: true, createdAt, passwordHash, realmRoles }),
    );
    tables.agents.put({
      externalID: `${agencyExternalID}${50 + index}`,
      userExternalID: externalID,
      agencyExternalID,
      name: { en: name, ar: name },
      roles: ["Agent_or_broker"],
      phoneNumber: null,
      whatsappNumber: null,
      email,
      assignedCredits: 0,
    });
  });
}

/** Answers what the agents have spent of their own, by their identifiers. */
function spendCredits({ tables, now }: Scene, staff: readonly Agent[]): Map<string, number> {
  const spent = new Map<string, number>();
  for (const [index, costID] of SPENT_ON.entries()) {
    const agent = staff[index % staff.length];
    const ads = tables.ads.filter(({ agentExternalID }) => agentExternalID === agent?.externalID);
    const ad = ads[Math.floor(index / staff.length) % ads.length];
    const cost = ALL_CREDIT_COSTS.find(({ externalID }) => externalID === costID);
    if (!agent || !ad || !cost) {
      continue;
    }
    const { externalID, userExternalID, name, roles, agencyExternalID } = agent;
    const isOwner = roles.includes("Owner");
    tables.creditUses.put({
      id: FIRST_USE_ID + index,
      agencyExternalID,
      spender: { externalID, userExternalID, name },
      paidBy: isOwner ? "agency" : "agent",
      adExternalID: ad.externalID,
      costID: cost.externalID,
      credits: cost.credits,
      createdAt: Math.floor(now / 1000) - (FIRST_AGES[index] ?? index * 3 * DAY),
    });
    spent.set(externalID, (spent.get(externalID) ?? 0) + (isOwner ? 0 : cost.credits));
  }
  return spent;
}

/** So that the agent's next home is posted with credits. */
function exhaustFreeAds({ tables, known, now }: Scene): void {
  const homes = tables.categories.find(({ slug }) => slug === "properties");
  tables.freeAds.put({
    id: `${known.agencyAgent.externalID}/${homes?.externalID}`,
    used: 2,
    firstUsedAt: new Date(now - 5 * DAY * 1000).toISOString(),
  });
}

/** The agency that pays with credits: its staff, what each was handed and what they spent. */
export function shareCredits(scene: Scene): void {
  const { tables, known } = scene;
  const agency =
    tables.agents.find(({ userExternalID }) => userExternalID === known.agencyOwner.externalID)
      ?.agencyExternalID ?? "";
  const staff = tables.agents.filter(({ agencyExternalID }) => agencyExternalID === agency);
  const spent = spendCredits(scene, staff.slice(0, CREDITS_LEFT.length + 1));
  staff.slice(1).forEach(({ externalID, userExternalID }, index) => {
    tables.agents.update(externalID, {
      assignedCredits: (spent.get(externalID) ?? 0) + (CREDITS_LEFT[index] ?? 0),
    });
    tables.users.update(userExternalID, { realmRoles: known.agencyAgent.realmRoles });
  });
  hireNewcomers(scene, agency);
  exhaustFreeAds(scene);
}
