import { StyleSheet } from "react-native";
import { _, leftToRight } from "src/core";
import { AlternativeSeparator } from "src/generic";
import { Button, Text } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { useUserPhoneNumber } from "src/session";
import { StepScreen } from "../components/StepScreen";
import { ContactCustomerSupport, Hint, OnlyVerifiedNumbersHint, SafetyFirst } from "../components/texts";

export default function ConfirmPhoneNumberScreen() {
  const { navigate } = useNavigation();
  const phoneNumber = useUserPhoneNumber() ?? "";
  return (
    <StepScreen title={_("Confirm phone number")} step={1}>
      <SafetyFirst />
      <OnlyVerifiedNumbersHint />
      <Hint text={_("Please confirm this is the right phone number to use for getting verified")} />
      <Text category="h5" selectable style={styles.number}>
        {leftToRight(phoneNumber)}
      </Text>
      <Button size="large" onPress={() => navigate(MainRoutes.USER_VERIFICATION_SCAN_DOCUMENTS)}>
        {_("Yes, I confirm")}
      </Button>
      <AlternativeSeparator />
      <Button
        size="large"
        appearance="outline"
        onPress={() => navigate(MainRoutes.USER_VERIFICATION_EDIT_PHONE)}
      >
        {_("Edit phone number")}
      </Button>
      <ContactCustomerSupport />
    </StepScreen>
  );
}

const styles = StyleSheet.create({ number: { textAlign: "center" } });
