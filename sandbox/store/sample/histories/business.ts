/*
 * Supplies agencies with leads and gives one known person a post in two agencies. Leads are spread
 * over an agency's ten newest ads, and their buyers are users who have no realm roles and are not
 * among the known people.
 */
import { DAY } from "../../../time.ts";
import type { Lead } from "../../records.ts";
import type { Scene } from "./index.ts";

/**
 * "phone" stands in the list twice to raise its share of the picks.
 */
const LEAD_TYPES: Lead["type"][] = ["phone", "whatsapp", "chat", "sms", "phone", "email"];
const LEADS_FOR_EACH_AGENCY = 45;
/** Leads gather on the newest ads, so that their charts have something to show. */
const ADS_IN_DEMAND = 10;
const LONGEST_AGO = 30 * DAY;

/** The app works with the first of them only. */
export function hireInTwoAgencies({ tables, known }: Scene): void {
  const { externalID, name, phoneNumber, email } = known.agentOfTwoAgencies;
  // One user gets two agent records, 50260 and 50360, tied together only by `userExternalID`.
  for (const agencyExternalID of ["502", "503"]) {
    tables.agents.put({
      externalID: `${agencyExternalID}60`,
      userExternalID: externalID,
      agencyExternalID,
      name: { en: name, ar: name },
      roles: ["Agent_or_broker"],
      phoneNumber,
      whatsappNumber: null,
      email,
      assignedCredits: 0,
    });
  }
}

/** What the companies see in their tool: people who asked about ads. */
export function trade({ tables, random, known, now }: Scene): void {
  const seconds = Math.floor(now / 1000);
  const knownPeople = Object.values(known).map(({ externalID }) => externalID);
  const buyers = tables.users.filter(
    ({ realmRoles, externalID }) => realmRoles.length === 0 && !knownPeople.includes(externalID),
  );

  for (const agency of tables.agencies.all()) {
    const ads = tables.ads
      .filter(({ agencyExternalID }) => agencyExternalID === agency.externalID)
      .sort((first, second) => second.createdAt - first.createdAt)
      .slice(0, ADS_IN_DEMAND);
    // An agency without ads is skipped, as there would be nothing to pick from.
    for (let made = 0; ads.length > 0 && made < LEADS_FOR_EACH_AGENCY; made++) {
      // All five draws are made for each lead, even when the buyer is then left out, so that
      // choice does not shift the random sequence.
      const [id, type, ago, ad, buyer] = [
        random.uuid(),
        random.pick(LEAD_TYPES),
        random.next(),
        random.pick(ads),
        random.pick(buyers),
      ];
      // Turns 4, 13, 22, 31 and 40 come from visitors without an account, unless the type is chat,
      // which keeps its buyer.
      const isVisitor = type !== "chat" && made % 9 === 4;
      // The draw is scaled by the ad's age, at most 30 days, so no lead is older than its ad: a
      // draw of 0.5 gives 2 days ago for a 4-day-old ad and 15 for a 50-day-old one. Even turns
      // have a recording, and 8, 18, 28 and 38 have a lost one.
      tables.leads.put({
        id,
        type,
        sentAt: seconds - Math.ceil(ago * Math.min(seconds - ad.createdAt, LONGEST_AGO)),
        adExternalID: ad.externalID,
        buyerExternalID: isVisitor ? "" : buyer.externalID,
        ...(made % 2 === 0 && { recording: made % 10 === 8 ? "lost" : "kept" }),
      });
    }
  }
}
