/** Null: there is no such service, and nothing is sent. */
export interface ServiceAddresses {
  /** Takes what analytics, customer engagement and their like are told. */
  analytics: string | null;
  displayAds: string | null;
  /** Pushes for browsers, and for phones without Google's messaging kit. */
  push: string | null;
  /** "{region}" stands for where a function runs. */
  cloudFunctions: string | null;
}
