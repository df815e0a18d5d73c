import { CommunicationMethod } from "src/core";
import { AdContactInfoRole } from "src/domain";

type Roles = readonly AdContactInfoRole[];

const { PHONE, CHAT, SHORT_NUMBER: HOTLINE } = AdContactInfoRole;

/**
 * The ways of contact before a choice, by the list that the choice made. While the draft still holds that very list, the
 * opposite choice brings them back, also after a look at another screen.
 */
const replaced = new WeakMap<Roles, Roles>();

function replace(before: Roles, after: Roles): Roles {
  replaced.set(after, before);
  return after;
}

/** Further roles, such as the hotline, only stay with a phone number. */
export function communicationMethodToContactInfoRoles(method: CommunicationMethod, current: Roles): Roles {
  const latest = current.includes(PHONE) ? current : (replaced.get(current) ?? current);
  const further = latest.filter((role) => role !== PHONE && role !== CHAT);
  switch (method) {
    case CommunicationMethod.BOTH:
      return [CHAT, PHONE, ...further];
    case CommunicationMethod.PHONE:
      return [PHONE, ...further];
    case CommunicationMethod.CHAT:
      return replace(latest, [CHAT]);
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

/** An ad with a single way of contact becomes one with a phone number, for as long as it shows the hotline's. */
export function switchHotline(roles: Roles, isOn: boolean): Roles {
  const others = roles.length > 1 ? roles.filter((role) => role !== HOTLINE) : [PHONE];
  return isOn ? replace(roles, [...others, HOTLINE]) : (replaced.get(roles) ?? others);
}
