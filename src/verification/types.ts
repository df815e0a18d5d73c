import type { Resource } from "src/core";
import type { UserVerification } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.USER_VERIFICATION]: { data: UserVerification; params: { userExternalID: string | undefined } };
  }
}
