import { StyleSheet } from "react-native";
import {
  CommunicationMethodSelectionList,
  communicationMethodToContactInfoRoles,
  contactInfoRolesToCommunicationMethod,
} from "../contactMethod";
import { useDraftContactRoles } from "./useDraftContactRoles";

export function ReviewCommunicationSettings() {
  const [roles, setRoles] = useDraftContactRoles();
  return (
    <CommunicationMethodSelectionList
      value={contactInfoRolesToCommunicationMethod(roles)}
      onChange={({ value }) => setRoles(communicationMethodToContactInfoRoles(value, roles))}
      style={styles.flush}
    />
  );
}

const styles = StyleSheet.create({ flush: { marginHorizontal: 0 } });
