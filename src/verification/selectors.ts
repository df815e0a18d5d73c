import { createResourceSelector } from "src/api";
import { Resource, type RootState } from "src/core";
import { VerifiedUserStatus } from "src/domain";

export const selectUserVerification = createResourceSelector(Resource.USER_VERIFICATION);

export const selectIsUserVerified = (state: RootState): boolean =>
  selectUserVerification(state)?.status === VerifiedUserStatus.APPROVED;
