import type { Resource } from "src/core";
import type { AdPerformance } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.PROTOOL_AD_PERFORMANCE]: {
      data: AdPerformance;
      params: { adExternalID: string; startTimestamp: number };
    };
  }
}
