import { StyleSheet, View } from "react-native";
import { useEnableEditProfilePicture } from "src/api/settings";
import { _ } from "src/core";
import { useBirthdayFormField, useNameFormField, useUserDescriptionFormField } from "src/generic/forms";
import { DatePickerFormInput, TextFormFieldInput } from "src/generic/inputs";
import { useSessionFieldsValidation } from "src/login";
import { SessionErrorKey, useUserProfile } from "src/session";
import { Dimensions } from "src/theme";
import { UserAvatar, useMyProfileAvatar } from "../avatar";
import { EditableUserAvatar, formAvatarSize } from "./EditableUserAvatar";
import { EditProfileSection, type SectionProps, useTrackEditing } from "./EditProfileSection";
import { GenderSection, useGenderFormField } from "./gender";

const MIN_AGE = 13;

function OwnAvatar({ disabled }: { disabled?: boolean }) {
  const avatar = useMyProfileAvatar(useUserProfile() ?? {});
  return useEnableEditProfilePicture() ? (
    <EditableUserAvatar avatar={avatar} disabled={disabled} />
  ) : (
    <UserAvatar avatar={avatar} style={formAvatarSize} />
  );
}

export function BasicInformationEditSection({ form, disabled }: SectionProps) {
  const name = useNameFormField(form, "name");
  const description = useUserDescriptionFormField(form, "description");
  const gender = useGenderFormField(form, "gender");
  const birthday = useBirthdayFormField(form, "birthday", { minAge: MIN_AGE });
  const trackEditing = useTrackEditing();
  useSessionFieldsValidation(form, {
    [SessionErrorKey.VALIDATION_ERROR]: {
      name: _("This name is not valid."),
      description: _("This description is not valid."),
      gender: _("This is not a valid gender"),
      birthday: _("Invalid input"),
    },
  });
  return (
    <EditProfileSection title={_("Basic information")}>
      <View style={styles.nameRow}>
        <OwnAvatar disabled={disabled} />
        <TextFormFieldInput
          {...name}
          label={_("Enter your name")}
          size="medium"
          autoCapitalize="words"
          autoComplete="name"
          disabled={disabled}
          onBlur={trackEditing}
          style={styles.name}
          testID="nameInput"
        />
      </View>
      <TextFormFieldInput
        {...description}
        label={_("Something about you")}
        multiline
        numberOfLines={3}
        autoCapitalize="sentences"
        disabled={disabled}
        onBlur={trackEditing}
        testID="descriptionInput"
      />
      <GenderSection {...gender} disabled={disabled} testID="genderInput" />
      <DatePickerFormInput
        formField={birthday}
        label={_("Date of birth")}
        minAge={MIN_AGE}
        disabled={disabled}
        testID="birthdayInput"
      />
    </EditProfileSection>
  );
}

const styles = StyleSheet.create({
  nameRow: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: Dimensions.contentSpacing,
    marginBottom: Dimensions.ternarySpacing,
  },
  name: { flex: 1 },
});
