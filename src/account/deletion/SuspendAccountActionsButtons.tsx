import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Button } from "src/kit";
import { useDeleteAccount } from "src/login";
import { useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";

export function SuspendAccountActionsButtons() {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <Button appearance="ghost" status="danger" onPress={useDeleteAccount()} style={styles.button}>
        {_("Delete")}
      </Button>
      <Button onPress={() => navigation.goBack()} style={styles.button}>
        {_("Keep")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: Dimensions.secondarySpacing, marginTop: Dimensions.sectionSpacing },
  button: { flex: 1 },
});
