import type { UserDetails } from "src/domain";
import type { User } from "../../store/index.ts";

/** A person as everybody may see them. */
export const userDocument = (user: User): UserDetails => ({
  externalID: user.externalID,
  name: user.name,
  isVerified: user.isVerified,
  description: user.description,
  image: user.imageID === null ? null : { id: user.imageID },
  createdAt: user.createdAt,
  phoneNumber: user.phoneNumber ?? undefined,
  commercialNumber: user.commercialNumber ?? undefined,
});
