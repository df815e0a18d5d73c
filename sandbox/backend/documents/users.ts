import type { UserDetails } from "src/domain";
import type { User } from "../../store/index.ts";
import type { Desk } from "../desk.ts";

/** A person without a way to reach them. */
export const personDocument = (user: User): UserDetails => ({
  externalID: user.externalID,
  name: user.name,
  isVerified: user.isVerified,
  description: user.description,
  image: user.imageID === null ? null : { id: user.imageID },
  createdAt: user.createdAt,
  commercialNumber: user.commercialNumber ?? undefined,
});

/** A person as everybody may see them. */
export const userDocument = (desk: Desk, user: User): UserDetails => ({
  ...personDocument(user),
  phoneNumber: (desk.profile(user.externalID).settings.showPhoneNumberInAds && user.phoneNumber) || undefined,
});
