import type { Resource } from "src/core";
import type { FeaturedBusiness, FeaturedBusinessProduct } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.FEATURED_BUSINESS]: {
      data: readonly FeaturedBusiness[];
      params: { categoryExternalID?: string; product: FeaturedBusinessProduct };
    };
  }
}
