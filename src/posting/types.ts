import type { Resource } from "src/core";
import type { DraftAd } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.DRAFT_AD]: { data: DraftAd };
  }
}
