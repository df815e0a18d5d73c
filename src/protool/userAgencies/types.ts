import type { Resource } from "src/core";
import type { FeaturedBusiness } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.USER_AGENCIES]: { data: readonly FeaturedBusiness[]; params: { userExternalID: string } };
  }
}
