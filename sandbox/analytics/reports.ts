export interface StoredReport {
  device: string;
  /** "analytics", "attestation", "engagement", "socialEvents" or "performance". */
  service: string;
  action: string;
  name?: string;
  value?: unknown;
  /** Milliseconds since 1970. */
  at: number;
}

type ReportFilter = Partial<Pick<StoredReport, "device" | "service" | "action" | "name">>;

const KEPT = 10_000;

/** What the app told the services that count people, the newest last. */
export class StoredReports {
  #reports: StoredReport[] = [];

  add(device: string, reports: readonly Omit<StoredReport, "device">[]): void {
    this.#reports.push(...reports.map((report) => ({ ...report, device })));
    this.#reports.splice(0, this.#reports.length - KEPT);
  }

  list(filter: ReportFilter): StoredReport[] {
    const wanted = Object.entries(filter).filter(([, value]) => value !== undefined);
    return this.#reports.filter((report) =>
      wanted.every(([field, value]) => report[field as keyof ReportFilter] === value),
    );
  }

  clear(): void {
    this.#reports = [];
  }
}
