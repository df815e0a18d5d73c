import { useEnableNameInitialAsAvatar } from "src/api/settings";
import type { ImageReference, ThumbnailSize } from "src/core";
import { UserAvatarVariant } from "src/generic/display";
import {
  type AvatarOwner,
  describePicture,
  describeProfilePicture,
  describeWithoutPicture,
  type UserAvatarDescription,
} from "./describe";

export type { UserAvatarDescription } from "./describe";

/** The avatar of the signed-in person, or of an account remembered on the device. */
export function useMyProfileAvatar(
  { profilePictureID, ...owner }: AvatarOwner & { profilePictureID?: string | null },
  size?: ThumbnailSize,
): UserAvatarDescription {
  const withInitials = useEnableNameInitialAsAvatar();
  return describeProfilePicture(profilePictureID, size) ?? describeWithoutPicture(owner, withInitials);
}

export function useUserAvatar({
  image,
  ...owner
}: AvatarOwner & { image?: ImageReference | null }): UserAvatarDescription {
  const withInitials = useEnableNameInitialAsAvatar();
  return describePicture(image) ?? describeWithoutPicture(owner, withInitials);
}

export const useLoggedOutUserAvatar = (): UserAvatarDescription =>
  useEnableNameInitialAsAvatar() ? {} : { variant: UserAvatarVariant.GREY };
