import { StyleSheet, View } from "react-native";
import { useDisableInternationalNumbers } from "src/api/remoteConfig";
import { _, i18n, ToggleStatus } from "src/core";
import { AdContactInfoRole } from "src/domain";
import { type FormStore, usePhoneNumberFormField } from "src/generic/forms";
import { PhoneNumberInput, requiredLabel } from "src/generic/inputs";
import { ToggleListItem } from "src/generic/layout";
import { Text } from "src/kit";
import { useSessionFieldsValidation } from "src/login";
import { useDraftAdAsFullAd } from "src/posting";
import { SessionErrorKey, useUserProfile } from "src/session";
import { Dimensions } from "src/theme";
import {
  createScreenTrackingEvent,
  EventName,
  EventParamName,
  PageType,
  transformAdForTracking,
  useTrackEvent,
} from "src/tracking";
import { useDraftContactRoles } from "./useDraftContactRoles";
import { VerifiedPhoneNumber } from "./VerifiedPhoneNumber";

interface ReviewPhoneNumberProps {
  form: FormStore<{ name: string; phoneNumber: string }>;
}

const { PHONE, CHAT } = AdContactInfoRole;
const toggleEvent = createScreenTrackingEvent(PageType.ADD_LISTING, EventName.USER_HIDE_NUMBER);

function DraftPhoneNumberToggle() {
  const [roles, setRoles] = useDraftContactRoles([CHAT]);
  const ad = useDraftAdAsFullAd();
  const track = useTrackEvent(toggleEvent);
  const isShown = roles.includes(PHONE);
  const toggle = () => {
    setRoles(isShown ? roles.filter((role) => role !== PHONE) : [...roles, PHONE]);
    track({
      ...transformAdForTracking(ad),
      name: EventParamName.TOGGLE_PHONE,
      value: isShown ? ToggleStatus.OFF : ToggleStatus.ON,
    });
  };
  return (
    <ToggleListItem
      appearance="large"
      title={_("Show my phone number in ads")}
      active={isShown}
      onPress={toggle}
    />
  );
}

function VerifyAccount({ form }: ReviewPhoneNumberProps) {
  useSessionFieldsValidation(form, {
    [SessionErrorKey.VALIDATION_ERROR]: {
      name: _("This name is not valid."),
      phoneNumber: _("This phone number is not valid."),
    },
    [SessionErrorKey.ALREADY_IN_USE]: { phoneNumber: _("This phone number is already in use.") },
  });
  return (
    <View style={styles.block}>
      <Text category="h5" role="heading">
        {_("Let's verify your account")}
      </Text>
      <Text>{_("We will send a confirmation code to your phone")}</Text>
      <PhoneNumberInput
        {...usePhoneNumberFormField(form, "phoneNumber")}
        label={requiredLabel(i18n, _("Phone Number"), true)}
        placeholder={_("Enter your phone number")}
        autoComplete="tel"
        disableInternationalNumbers={useDisableInternationalNumbers()}
      />
    </View>
  );
}

/** The verified number with the choice to show it in the ad, or else a field for a number to verify. */
export function ReviewPhoneNumber({ form }: ReviewPhoneNumberProps) {
  return useUserProfile()?.isPhoneNumberVerified ? (
    <>
      <VerifiedPhoneNumber />
      <DraftPhoneNumberToggle />
    </>
  ) : (
    <VerifyAccount form={form} />
  );
}

const styles = StyleSheet.create({ block: { gap: Dimensions.secondarySpacing } });
