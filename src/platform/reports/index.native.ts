import { serviceAddresses } from "../serviceAddresses";
import { system } from "../system";
import { createReportOutbox } from "./sendReports.ts";
import type { ServiceReport } from "./types.ts";

export type * from "./types.ts";

const outbox = createReportOutbox(system.deviceId);

/** Hands on what an outside service is told. Never fails, never waits. */
export function report(entry: ServiceReport): void {
  if (serviceAddresses.analytics) {
    outbox.add(entry);
  }
}
