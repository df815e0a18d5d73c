import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Logo, NavigationScreenHeader, Screen } from "src/generic/screen";
import { LoadingOverlay } from "src/generic/states";
import { Text } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { SessionStatus } from "src/session/constants";
import { Dimensions } from "src/theme";
import { CloseLoginButton } from "../components/CloseLoginButton";
import { RegisterCTA } from "../components/links";
import { SessionEndedNotice } from "../components/SessionEndedNotice";
import { useIsSessionInStatuses } from "../hooks";
import { LocalSavedAccountsList } from "../rememberedAccounts/components/LocalSavedAccountsList";

const busyStatuses = [SessionStatus.LOGGING_IN];

/** Offers the accounts that the device remembers. */
export default function LocalSavedAccountScreen() {
  const navigation = useNavigation();
  const isBusy = useIsSessionInStatuses(busyStatuses);
  return (
    <Screen header={<NavigationScreenHeader level="1" accessoryLeft={<CloseLoginButton />} />}>
      <View style={styles.content}>
        <Logo height={Dimensions.screenHeight / 15} />
        <Text category="h3" role="heading" style={styles.title}>
          {_("You previously logged in with these accounts")}
        </Text>
        <SessionEndedNotice />
        <LocalSavedAccountsList onLogIntoAnotherAccountPress={() => navigation.navigate(MainRoutes.LOGIN)} />
        <RegisterCTA />
        {isBusy && <LoadingOverlay />}
      </View>
    </Screen>
  );
}

const { primarySpacing, sectionSpacing } = Dimensions;
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: "center",
    padding: primarySpacing,
    paddingBottom: 2 * primarySpacing,
  },
  title: { textAlign: "center", marginVertical: sectionSpacing },
});
