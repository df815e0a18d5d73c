/*
 * Plants apartment ads in every location directly under "international", with sellers drawn from
 * the agents of real-estate agencies. If the category or that parent location is missing, it adds
 * nothing.
 */
import type { Scene } from "./index.ts";

const HOMES_ABROAD = 6;

/** Flats in other countries, sold by the estate agencies. */
export function sellAbroad({ tables, random, factory, categories }: Scene): void {
  const planted = categories.find(({ category }) => category.slug === "apartments-villas-for-sale");
  const agents = tables.agents.filter(
    ({ agencyExternalID }) => tables.agencies.get(agencyExternalID)?.type === "real-estate",
  );
  const abroad = tables.locations.find(({ slug }) => slug === "international");
  if (planted === undefined || abroad === undefined) {
    return;
  }
  // Compares with the parent's numeric `id`, so deeper descendants get no ads.
  for (const place of tables.locations.filter(({ parentID }) => parentID === abroad.id)) {
    for (let made = 0; made < HOMES_ABROAD; made++) {
      const agent = random.pick(agents);
      const user = tables.users.get(agent.userExternalID);
      if (user !== undefined) {
        // Of six homes in a place, the first is elite, the next two featured and the last three
        // plain.
        tables.ads.put(
          factory.create({
            planted,
            place,
            seller: { user, agencyExternalID: agent.agencyExternalID, agentExternalID: agent.externalID },
            product: made === 0 ? "elite" : made < 3 ? "featured" : null,
          }),
        );
      }
    }
  }
}
