/** Tells the social network's advertisers what its members do here. */
export interface SocialEvents {
  logEvent(name: string, parameters: Readonly<Record<string, unknown>>): void;
  setUserID(id: string | null): void;
}
