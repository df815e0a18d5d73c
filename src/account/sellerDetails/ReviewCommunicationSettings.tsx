import { StyleSheet } from "react-native";
import { useIsKnown } from "src/api";
import { Resource } from "src/core";
import { useHasOwnContactRoles } from "src/posting";
import {
  CommunicationMethodSelectionList,
  communicationMethodToContactInfoRoles,
  contactInfoRolesToCommunicationMethod,
} from "../contactMethod";
import { useDraftContactRoles } from "./useDraftContactRoles";

/** While nobody knows what the account allows, nothing is chosen yet. */
export function ReviewCommunicationSettings() {
  const [roles, setRoles] = useDraftContactRoles();
  const hasOwnRoles = useHasOwnContactRoles();
  const isKnown = useIsKnown(Resource.USER_SETTINGS) || hasOwnRoles;
  return (
    <CommunicationMethodSelectionList
      value={isKnown ? contactInfoRolesToCommunicationMethod(roles) : null}
      onChange={({ value }) => setRoles(communicationMethodToContactInfoRoles(value, roles))}
      style={styles.flush}
    />
  );
}

const styles = StyleSheet.create({ flush: { marginHorizontal: 0 } });
