import { StyleSheet, View } from "react-native";
import { useDisableInternationalNumbers } from "src/api";
import { useEnablePhoneValidationOnPAA } from "src/api/settings";
import { _ } from "src/core";
import { Banner, PhoneNumberInput, usePhoneNumberFormField } from "src/generic";
import { Button, Text } from "src/kit";
import { useIsUserAgent, useUserProfile } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { useUpdateDraftAdKey } from "../hooks";
import type { SellerDetailsForm } from "./useReviewSellerDetailsForm";

const ChangeWarning = ({ onUndo }: { onUndo: () => void }) => (
  <Banner
    closable
    status="warning"
    icon={Icons.SIGNAL_WARNING}
    title={_("Warning")}
    description={_(
      "Changing your phone number at this step will also change it in your profile and login information.",
    )}
    cta={
      <Button appearance="tertiary" size="medium" onPress={onUndo}>
        {_("Undo")}
      </Button>
    }
    style={styles.banner}
  />
);

const AdditionNotice = () => (
  <Banner
    closable
    status="info"
    icon={Icons.BELL_1}
    title={_("Phone number update")}
    description={_(
      "The phone number you add at this step will also be added to your profile and login information.",
    )}
    style={styles.banner}
  />
);

/** The ad's phone number, with what changing it does to the account. */
export function PhoneBlock({ form }: { form: SellerDetailsForm }) {
  const binding = usePhoneNumberFormField(form, "phoneNumber");
  const update = useUpdateDraftAdKey();
  const accountNumber = useUserProfile()?.phoneNumber ?? "";
  const isVerifiedOnPosting = useEnablePhoneValidationOnPAA();
  const isAgent = useIsUserAgent();
  const isChanged =
    isVerifiedOnPosting && !isAgent && binding.isValid !== false && binding.value !== accountNumber;
  const change = (phoneNumber: string) => {
    binding.onChange(phoneNumber);
    // Left out of the draft, it stays the account's number, also when that changes.
    update("contactInfo.mobile", phoneNumber === accountNumber ? undefined : phoneNumber);
  };
  return (
    <View>
      <Text category="h5" role="heading" style={styles.title}>
        {_("Phone Number")}
      </Text>
      <PhoneNumberInput
        {...binding}
        accessibilityLabel={_("Phone Number")}
        autoComplete="tel"
        disableInternationalNumbers={useDisableInternationalNumbers()}
        onChange={change}
      />
      {isChanged &&
        (accountNumber ? <ChangeWarning onUndo={() => change(accountNumber)} /> : <AdditionNotice />)}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: Dimensions.ternarySpacing },
  banner: { marginTop: 0, marginHorizontal: 0, marginBottom: Dimensions.primarySpacing },
});
