import { CommunicationMethod } from "src/core";
import { AdContactInfoRole } from "src/domain";

type Roles = readonly AdContactInfoRole[];

const { PHONE, CHAT, SHORT_NUMBER: HOTLINE } = AdContactInfoRole;

/** Further roles, such as the hotline, only stay with a phone number. */
export function communicationMethodToContactInfoRoles(
  method: CommunicationMethod,
  current: Roles,
): AdContactInfoRole[] {
  const further = current.filter((role) => role !== PHONE && role !== CHAT);
  switch (method) {
    case CommunicationMethod.BOTH:
      return [CHAT, PHONE, ...further];
    case CommunicationMethod.PHONE:
      return [PHONE, ...further];
    case CommunicationMethod.CHAT:
      return [CHAT];
    default:
      return [];
  }
}

export function contactInfoRolesToCommunicationMethod(roles: Roles): CommunicationMethod | null {
  if (roles.includes(PHONE)) {
    return roles.includes(CHAT) ? CommunicationMethod.BOTH : CommunicationMethod.PHONE;
  }
  return roles.includes(CHAT) ? CommunicationMethod.CHAT : null;
}

/** An ad with a single way of contact becomes one with a phone number. */
export function switchHotline(roles: Roles, isOn: boolean): AdContactInfoRole[] {
  const others = roles.length > 1 ? roles.filter((role) => role !== HOTLINE) : [PHONE];
  return isOn ? [...others, HOTLINE] : others;
}
