import type { AdCategoryDocument, AdLocationDocument } from "src/domain";
import type { Sandbox } from "../sandbox.ts";
import type { Profile, Store, User } from "../store/index.ts";
import { emptyProfile } from "../store/sample/profiles.ts";
import { Catalogue } from "./catalogue.ts";

/** What every group of operations works with. */
export class Desk {
  readonly sandbox: Sandbox;
  readonly store: Store;
  readonly catalogue: Catalogue;

  readonly categoryPaths = new Map<number, AdCategoryDocument[]>();
  readonly locationPaths = new Map<number, AdLocationDocument[]>();

  constructor(sandbox: Sandbox) {
    this.sandbox = sandbox;
    this.store = sandbox.store;
    this.catalogue = new Catalogue(sandbox.store);
  }

  get origin(): string {
    return this.sandbox.origin;
  }

  /** Seconds since 1970. */
  now(): number {
    return Math.floor(Date.now() / 1000);
  }

  /** The profile as it is kept, or a fresh one that is kept with the first change. */
  profile(userExternalID: string): Profile {
    return this.store.profiles.get(userExternalID) ?? emptyProfile(userExternalID);
  }

  changeProfile(userExternalID: string, changes: Partial<Profile>): void {
    this.store.profiles.put({ ...this.profile(userExternalID), ...changes });
  }

  /** Who looks after the ads of an agency: its owner and everyone with the admin's role. */
  isAgencyAdmin(user: User, agencyExternalID: string): boolean {
    const agent = this.store.agents.find(
      (candidate) =>
        candidate.userExternalID === user.externalID && candidate.agencyExternalID === agencyExternalID,
    );
    return (
      agent !== undefined && (agent.roles.includes("Owner") || user.realmRoles.includes("pro-admin-agent"))
    );
  }
}
