import { _ } from "src/core";
import type { UserProfile } from "src/session";

export interface ProfileFormValues {
  name: string;
  description: string;
  email: string;
  phoneNumber: string;
  whatsappNumber: string;
  gender: string | null;
  birthday: Date | null;
}

/** A birthday is stored as midnight UTC, which west of Greenwich is still the evening before. */
const toLocalDay = (date: Date) => new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());

export const toProfileFormValues = (profile: UserProfile | null): ProfileFormValues => ({
  name: profile?.name || _("Kivo User"),
  description: profile?.description ?? "",
  email: profile?.email ?? "",
  phoneNumber: profile?.phoneNumber ?? "",
  whatsappNumber: profile?.whatsappNumber ?? "",
  gender: profile?.gender ?? null,
  birthday: profile?.birthday ? toLocalDay(profile.birthday) : null,
});
