import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { CenteredScreenModal } from "src/generic/modals";
import { Button, Text, useTheme } from "src/kit";
import { ModalRoutes, useNavigation, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { useUnlinkIdentityProvider } from "../linkedAccounts";

/** Whoever carries out the choice closes the card. */
export default function UnlinkAccountWipeDataModal() {
  const { provider, caption } = useRouteParams(ModalRoutes.UNLINK_ACCOUNT_WIPE_DATA);
  const theme = useTheme();
  const navigation = useNavigation();
  const unlink = useUnlinkIdentityProvider();
  const [isChosen, setChosen] = useState(false);
  const choose = (shouldRemoveAssociatedData: boolean) => {
    setChosen(true);
    unlink(provider, shouldRemoveAssociatedData);
  };
  return (
    <CenteredScreenModal dismissible={!isChosen} backdropColor={theme["color-black-transparent-500"]}>
      <View {...addTestID("UnlinkAccountWipeData")} style={styles.card}>
        <Text category="h5" role="heading" style={styles.caption}>
          {caption ??
            _(
              "Would you like to unlink this account or remove also the login data associated with this account?",
            )}
        </Text>
        <Button status="basic" disabled={isChosen} onPress={() => choose(true)}>
          {_("Delete everything")}
        </Button>
        <Button status="success" disabled={isChosen} onPress={() => choose(false)}>
          {_("Keep login credentials")}
        </Button>
        <Button appearance="ghost" disabled={isChosen} onPress={() => navigation.goBack()}>
          {_("Cancel")}
        </Button>
      </View>
    </CenteredScreenModal>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: "stretch", padding: Dimensions.contentSpacing, gap: Dimensions.secondarySpacing },
  caption: { textAlign: "center", marginBottom: Dimensions.ternarySpacing },
});
