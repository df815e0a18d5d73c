import { serviceReports } from "../browser/simulation.ts";
import { serviceAddresses } from "../serviceAddresses";
import { system } from "../system";
import { createReportOutbox } from "./sendReports.ts";
import type { ServiceReport } from "./types.ts";

export type * from "./types.ts";

const MOST_KEPT = 2000;

const outbox = createReportOutbox(system.deviceId);

/** Hands on what an outside service is told. Never fails, never waits. */
export function report(entry: ServiceReport): void {
  serviceReports.push(entry);
  serviceReports.splice(0, serviceReports.length - MOST_KEPT);
  if (serviceAddresses.analytics) {
    outbox.add(entry);
  }
}
