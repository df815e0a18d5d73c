import type { Resource } from "src/core";

/** The stored record may hold further fields, which a save leaves in place. */
export interface UserPreferences {
  /** 0 to 3: how many points every text is larger than designed. */
  readonly fontSizeModifier: number;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.USER_PREFERENCES]: { data: UserPreferences };
  }
}
