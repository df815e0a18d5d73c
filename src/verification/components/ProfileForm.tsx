import { StyleSheet, View } from "react-native";
import { UserAvatar, useMyProfileAvatar } from "src/account/avatar";
import {
  GenderSection,
  toProfileFormValues,
  useGenderFormField,
  useSubmitChangedProfileValues,
} from "src/account/profileForm";
import { useBrandName, useEnableEditProfilePicture, useVerificationMinAge } from "src/api/settings";
import { _ } from "src/core";
import {
  DatePickerFormInput,
  HighlightedText,
  TextFormFieldInput,
  useBirthdayFormField,
  useDefaultForm,
  useNameFormField,
} from "src/generic";
import { Button, Icon, Text, Touchable } from "src/kit";
import { useIsSessionInStatuses, useSessionFieldsValidation } from "src/login";
import { useOpenEditProfilePictureModal } from "src/navigation";
import { getOwnName, SessionErrorKey, SessionStatus, useUserProfile } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { EventName, PageSection, PageType } from "src/tracking";
import { useTrackPress } from "../hooks";

const busyStatuses = [SessionStatus.SENDING_OTP, SessionStatus.UPDATING_USER_DATA];
const trackingParams = { page_section: PageSection.BODY, page_type: PageType.USER_VERIFICATION };

export function useUserVerificationProfileForm() {
  const profile = useUserProfile();
  // The name is compared with the one on the document, so a made-up one will not do.
  const { form } = useDefaultForm({ ...toProfileFormValues(profile), name: getOwnName(profile?.name) });
  return {
    form,
    loading: useIsSessionInStatuses(busyStatuses),
    onSave: useSubmitChangedProfileValues(form, "userVerification", trackingParams),
  };
}

const Introduction = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.introduction}>
    <Text category="h6" role="heading">
      {title}
    </Text>
    <HighlightedText
      text={text}
      textProps={{ appearance: "hint" }}
      highlightedTextProps={{ category: "s1" }}
    />
  </View>
);

export function ProfileForm({ form, loading, onSave }: ReturnType<typeof useUserVerificationProfileForm>) {
  const [brandName, minAge] = [useBrandName(), useVerificationMinAge()];
  const track = useTrackPress(PageType.VERIFICATION_FINISH);
  useSessionFieldsValidation(form, {
    [SessionErrorKey.VALIDATION_ERROR]: {
      name: _("This name is not valid."),
      gender: _("This is not a valid gender"),
      birthday: _("Invalid input"),
    },
  });
  const finish = () => {
    void onSave();
    track(EventName.VERIFICATION_SUBMIT);
  };
  return (
    <>
      <Introduction
        title={_("Identity verification")}
        text={_(
          "Please make sure that your <em>{brandName}</em> account personal details are correct and matching the ones on your submitted ID",
          { brandName },
        )}
      />
      <TextFormFieldInput
        {...useNameFormField(form, "name")}
        label={_("Name")}
        autoCapitalize="words"
        autoComplete="name"
        disabled={loading}
        testID="nameInput"
      />
      <GenderSection {...useGenderFormField(form, "gender")} disabled={loading} testID="genderInput" />
      <DatePickerFormInput
        formField={useBirthdayFormField(form, "birthday", { required: true, minAge })}
        label={_("Birthday")}
        minAge={minAge}
        hint={_("You must be at least {minAge} years old to use this service.", { minAge })}
        disabled={loading}
        testID="birthdayInput"
      />
      <Button size="large" disabled={loading} onPress={finish}>
        {_("Finish getting verified")}
      </Button>
    </>
  );
}

export function ProfilePictureSection({ disabled }: { disabled: boolean }) {
  const brandName = useBrandName();
  const avatar = useMyProfileAvatar(useUserProfile() ?? {});
  const openChoices = useOpenEditProfilePictureModal();
  if (!useEnableEditProfilePicture()) {
    return null;
  }
  return (
    <>
      <Introduction
        title={_("Profile photo")}
        text={_(
          "Use this photo or upload another one from your phone. This photo will appear on your <em>{brandName}</em> profile and you can later change it from your account",
          { brandName },
        )}
      />
      <Touchable
        accessibilityLabel={_("Profile picture")}
        disabled={disabled}
        onPress={() => openChoices()}
        style={[styles.picture, disabled && styles.veiled]}
      >
        <UserAvatar avatar={avatar} style={styles.avatar} />
        <Icon name={Icons.SELL_ROUND} width={40} height={40} style={styles.badge} />
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  introduction: { gap: Dimensions.elementSpacing },
  picture: { alignSelf: "center" },
  veiled: { opacity: 0.52 },
  avatar: { width: 94, height: 94 },
  badge: { position: "absolute", bottom: -8, end: -8 },
});
