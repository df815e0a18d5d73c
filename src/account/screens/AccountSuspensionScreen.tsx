import { ScrollView, StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Screen } from "src/generic/screen";
import { Button, Text } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";
import { AccountSuspensionHeader } from "../components/titledHeaders";
import { getDeletionWarnings } from "../deletion";

export default function AccountSuspensionScreen() {
  const navigation = useNavigation();
  return (
    <Screen header={<AccountSuspensionHeader />}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text category="h5" role="heading">
          {_("After deleting your account:")}
        </Text>
        {getDeletionWarnings().map((warning) => (
          <Text key={warning}>{warning}</Text>
        ))}
        <Text>
          {_(
            "After 90 days the account will be permanently deleted along with the associated personal data.",
          )}
        </Text>
        <Button
          {...addTestID("deleteAccountButton")}
          size="large"
          status="danger"
          onPress={() => navigation.navigate(ModalRoutes.SUSPEND_ACCOUNT_CONFIRMATION_MODAL)}
        >
          {_("DELETE ACCOUNT")}
        </Button>
      </ScrollView>
    </Screen>
  );
}

const { sectionSpacing, primarySpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { paddingVertical: sectionSpacing, paddingHorizontal: primarySpacing, gap: sectionSpacing },
});
