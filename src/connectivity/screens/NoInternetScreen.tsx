import { useCallback } from "react";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Screen } from "src/generic";
import { Button, Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { InternetActions } from "../constants";

export default function NoInternetScreen() {
  const dispatch = useDispatch();
  const retry = useCallback(() => void dispatch({ type: InternetActions.RETRY }), [dispatch]);
  useBackButtonHandler(retry);
  return (
    <Screen style={styles.centred}>
      <Text category="s1" appearance="hint" style={styles.text}>
        {_("Please check your internet/network connection and try again.")}
      </Text>
      <Icon name={Icons.NO_INTERNET_ILLUSTRATION} width="100%" height="30%" />
      <Button onPress={retry}>{_("RETRY")}</Button>
    </Screen>
  );
}

const styles = StyleSheet.create({
  centred: { justifyContent: "center", padding: Dimensions.primarySpacing, gap: Dimensions.primarySpacing },
  text: { textAlign: "center" },
});
