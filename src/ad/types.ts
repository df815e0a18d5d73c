import type { Resource } from "src/core";
import type { MainRoutes } from "src/navigation/constants";

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.SELLER_PROFILE]: { externalID: string };
  }
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.LOCAL_HIDDEN_ADS]: {
      data: readonly string[];
      params: { userExternalID?: string | null };
      creation: { userExternalID?: string | null; adExternalID: string };
    };
  }
}
