import { serviceReports } from "../browser/simulation.ts";
import { system } from "../system";
import { createReportOutbox } from "./sendReports.ts";
import { serviceOrigin } from "./serviceOrigin";
import type { ServiceReport } from "./types.ts";

export { serviceOrigin } from "./serviceOrigin";
export type * from "./types.ts";

const MOST_KEPT = 2000;

const outbox = createReportOutbox(system.deviceId);

if (typeof document !== "undefined") {
  document.addEventListener("visibilitychange", () => {
    if (document.visibilityState === "hidden") {
      void outbox.flush();
    }
  });
}

/** Hands on what an outside service is told. Never fails, never waits. */
export function report(entry: ServiceReport): void {
  const sent = { ...entry, at: Date.now() };
  serviceReports.push(sent);
  serviceReports.splice(0, serviceReports.length - MOST_KEPT);
  if (serviceOrigin) {
    outbox.add(sent);
  }
}
