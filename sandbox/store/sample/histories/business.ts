import { DAY } from "../../../time.ts";
import type { Lead } from "../../records.ts";
import type { Scene } from "./index.ts";

const LEAD_TYPES: Lead["type"][] = ["phone", "whatsapp", "chat", "sms", "phone", "email"];
const LEADS_FOR_EACH_AGENCY = 45;

/** What the companies see in their tool: people who asked about ads. */
export function trade({ tables, random, now }: Scene): void {
  const seconds = Math.floor(now / 1000);
  const buyers = tables.users.filter(
    ({ realmRoles, disabled, name }) => realmRoles.length === 0 && !disabled && name !== "",
  );

  for (const agency of tables.agencies.all()) {
    const ads = tables.ads.filter(({ agencyExternalID }) => agencyExternalID === agency.externalID);
    for (let made = 0; ads.length > 0 && made < LEADS_FOR_EACH_AGENCY; made++) {
      tables.leads.put({
        id: random.uuid(),
        type: random.pick(LEAD_TYPES),
        sentAt: seconds - random.whole(60, 30 * DAY),
        adExternalID: random.pick(ads).externalID,
        buyerExternalID: random.pick(buyers).externalID,
        isRecorded: made % 2 === 0,
      });
    }
  }
}
