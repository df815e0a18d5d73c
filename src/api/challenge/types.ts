import type { Resource, TolvikAuthScheme } from "src/core";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.TOLVIK_CHALLENGE]: {
      /** The challenge page. */
      data: string;
      state: {
        /** What the app is working through. */
        readonly requiredAuthSchemes?: readonly TolvikAuthScheme[] | null;
      };
    };
  }
}
