import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { LogoScreen } from "src/generic";
import { Text } from "src/kit";

/** Goes by itself when the remote configuration ends the maintenance. */
export default function MaintenanceScreen() {
  return (
    <LogoScreen>
      <Text category="h4">{_("We're sorry")}</Text>
      <Text style={styles.text}>
        {_("Our app is temporarily undergoing maintenance, please check back soon.")}
      </Text>
    </LogoScreen>
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center" } });
