import { StyleSheet } from "react-native";
import { _, restartApp } from "src/core";
import { Screen } from "src/generic";
import { type AccessoryProps, Button, Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";

const renderRefresh = (props?: AccessoryProps) => <Icon {...props} name={Icons.REFRESH} />;

export default function FailedStartupScreen() {
  return (
    <Screen style={styles.centred}>
      <Icon name={Icons.EMPTY_STATE_SEARCH} width={Dimensions.screenWidth} height={160} />
      <Text category="h5">{_("Oops... something went wrong")}</Text>
      <Text>{_("You might have slow internet connection.")}</Text>
      <Text>{_("Please try reloading the app.")}</Text>
      <Button size="large" style={styles.button} accessoryLeft={renderRefresh} onPress={restartApp}>
        {_("Reload app")}
      </Button>
    </Screen>
  );
}

const styles = StyleSheet.create({
  centred: {
    alignItems: "center",
    justifyContent: "center",
    padding: Dimensions.primarySpacing,
    gap: Dimensions.ternarySpacing,
  },
  button: { marginTop: Dimensions.primarySpacing },
});
