import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";

const SIZE = Dimensions.screenWidth / 2;

export function EmptyNotifications() {
  return (
    <View style={styles.content}>
      <Icon name={Icons.NOTIFICATIONS_BELL} width={SIZE} height={SIZE} />
      <Text category="h5" style={styles.text}>
        {_("No notifications yet")}
      </Text>
      <Text category="p2" appearance="hint" style={styles.text}>
        {_("Check back here for updates")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", padding: Dimensions.primarySpacing, gap: Dimensions.ternarySpacing },
  text: { textAlign: "center" },
});
