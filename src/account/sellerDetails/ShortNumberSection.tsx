import { _, addTestID } from "src/core";
import { AdContactInfoRole } from "src/domain";
import { CheckBox } from "src/kit";
import { useUserAgencyShortNumber } from "src/protool/userAgencies";
import { switchHotline } from "../contactMethod";
import { useDraftContactRoles } from "./useDraftContactRoles";

/** Only for the agents of an agency that has a hotline. */
export function ShortNumberSection() {
  const [roles, setRoles] = useDraftContactRoles();
  return useUserAgencyShortNumber() ? (
    <CheckBox
      {...addTestID("shortNumberSection")}
      checked={roles.includes(AdContactInfoRole.SHORT_NUMBER)}
      onChange={(isChecked) => setRoles(switchHotline(roles, isChecked))}
    >
      {_("Use hotline instead of mobile phone number")}
    </CheckBox>
  ) : null;
}
