import { EMPTY_ARRAY } from "src/core";
import type { AdContactInfoRole } from "src/domain";
import { useDraftAdValue, useUpdateDraftAdKey } from "src/posting";

type Roles = readonly AdContactInfoRole[];

/** The ways of contact of the ad that is being written. */
export function useDraftContactRoles(
  withoutDraft: Roles = EMPTY_ARRAY,
): [roles: Roles, setRoles: (roles: Roles) => void] {
  const update = useUpdateDraftAdKey();
  return [
    useDraftAdValue("contactInfo")?.roles ?? withoutDraft,
    (roles) => update("contactInfo.roles", roles),
  ];
}
