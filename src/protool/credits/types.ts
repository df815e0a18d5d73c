import type { Resource } from "src/core";
import type { CreditInfo } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.CREDIT_INFO]: { data: CreditInfo };
  }
}
