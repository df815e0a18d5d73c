import type { Resource } from "src/core";
import type { UserSettings } from "src/domain";

/** Any setting may be missing: a change can be made before the record has arrived. */
export type SomeUserSettings = Partial<UserSettings>;

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.USER_SETTINGS]: { data: SomeUserSettings; params: { userExternalID: string } };
  }
}
