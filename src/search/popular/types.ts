import type { Resource } from "src/core";
import type { PopularSearchEntry } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.POPULAR_SEARCHES]: {
      data: readonly PopularSearchEntry[];
      params: { locationID: number; categoryID: number };
    };
  }
}
