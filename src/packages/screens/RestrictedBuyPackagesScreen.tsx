import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { FormScreen, HeaderCloseButtonBranded, NavigationScreenHeader } from "src/generic";
import { Text } from "src/kit";
import { MainRoutes, navigationDispatch, replaceLastScreen } from "src/navigation";
import { Dimensions } from "src/theme";
import { textStyles } from "../components/textStyles";

export default function RestrictedBuyPackagesScreen() {
  return (
    <FormScreen
      header={<NavigationScreenHeader level="2" accessoryLeft={HeaderCloseButtonBranded} />}
      submitButtonText={_("Go to Profile")}
      onSubmit={() => navigationDispatch(replaceLastScreen(MainRoutes.EDIT_PROFILE))}
      innerContainerStyle={styles.texts}
    >
      <Text category="s1" role="heading" style={textStyles.capitals}>
        {_("To purchase business packages please verify your phone number.")}
      </Text>
      <Text>
        {_("To verify your phone number, go to View and Edit profile > then add your Phone number")}
      </Text>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ texts: { gap: Dimensions.primarySpacing } });
