import type { Resource } from "src/core";
import type { RemoteConfigFlags } from "./flags";

export interface RemoteConfigCondition {
  /** "android" or "ios". */
  platform: string;
  /** Which versions of the app, as in "app>=10.2"; empty for any. */
  condition?: string | null;
  value?: unknown;
}

interface RemoteConfigField {
  default_value: unknown;
  /** The first one that matches decides. */
  conditions: RemoteConfigCondition[];
}

/** The configuration as the backend sends it: by flag, for every phone and version. */
export type RemoteConfigDocument = Record<string, RemoteConfigField>;

/** One plain value for each flag, chosen for this phone and version. */
export type RemoteConfig = Readonly<Partial<RemoteConfigFlags>>;

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.REMOTE_CONFIG]: { data: RemoteConfig };
  }
}
