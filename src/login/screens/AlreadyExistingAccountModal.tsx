import { StyleSheet, View } from "react-native";
import { UserAvatar } from "src/account/avatar";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { NavigationScreenHeader, Screen } from "src/generic/screen";
import { Button, Text } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { AccountCard } from "../components/AccountCard";
import { CloseLoginButton } from "../components/CloseLoginButton";
import { LoggingOutOverlay } from "../components/LoggingOutOverlay";
import { useCloseLogin, useLogout } from "../hooks";

/** A sign-up that ended in an account that was there before. */
export default function AlreadyExistingAccountModal() {
  const { name, email } = useRouteParams(MainRoutes.ALREADY_EXISTING_ACCOUNT);
  const closeLogin = useCloseLogin();
  const logOut = useLogout();
  useBackButtonHandler();
  return (
    <Screen header={<NavigationScreenHeader level="1" accessoryLeft={<CloseLoginButton />} />}>
      <View style={styles.content}>
        <Text category="h2" role="heading">
          {_("Account exists")}
        </Text>
        <Text>
          {_("Looks like you’ve already created an account using this email. We have logged you in")}
        </Text>
        <AccountCard
          title={name ?? ""}
          description={email}
          avatar={<UserAvatar avatar={name ? { name } : {}} />}
          style={styles.card}
        />
        <Button size="large" onPress={closeLogin}>
          {_("OK")}
        </Button>
        <Button size="large" appearance="outline" onPress={logOut}>
          {_("Log out")}
        </Button>
      </View>
      <LoggingOutOverlay />
    </Screen>
  );
}

const { primarySpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { flex: 1, gap: primarySpacing, paddingHorizontal: primarySpacing, paddingTop: ternarySpacing },
  card: { marginVertical: ternarySpacing },
});
