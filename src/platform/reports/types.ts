export type ReportingService = "analytics" | "attestation" | "engagement" | "socialEvents" | "performance";

/** One thing that the app told an outside service. */
export interface ServiceReport {
  service: ReportingService;
  action: string;
  name?: string;
  value?: unknown;
}
