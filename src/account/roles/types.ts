import type { Resource } from "src/core";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.USER_ROLES]: { data: readonly string[]; params: { userExternalID: string } };
  }
}
