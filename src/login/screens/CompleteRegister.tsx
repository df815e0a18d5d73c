import { StyleSheet } from "react-native";
import { useSubmitProfile } from "src/account/profile";
import { useBrandName } from "src/api/settings";
import { _, addTestID } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { useDefaultForm, useNameFormField } from "src/generic/forms";
import { TextFormFieldInput } from "src/generic/inputs";
import { KeyboardAwareScrollView } from "src/generic/layout";
import { NavigationScreenHeader, Screen } from "src/generic/screen";
import { Text, Touchable } from "src/kit";
import { useUserProfile } from "src/session";
import { SessionStatus } from "src/session/constants";
import { Dimensions } from "src/theme";
import { ProceedButton } from "../components/ProceedButton";
import { useIsFormReady } from "../forms";
import { useCloseLogin, useIsSessionInStatuses } from "../hooks";

const busyStatuses = [SessionStatus.SENDING_OTP, SessionStatus.UPDATING_USER_DATA];

const SkipLabel = () => (
  <Touchable onPress={useCloseLogin()} hitSlop={Dimensions.secondarySpacing} {...addTestID("skipLabel")}>
    <Text category="s1">{_("Skip")}</Text>
  </Touchable>
);

/** Asks for the name of a new account. */
export default function CompleteRegister() {
  const brandName = useBrandName();
  const currentName = useUserProfile()?.name;
  const submitProfile = useSubmitProfile();
  const { form } = useDefaultForm({ name: "" });
  const nameField = useNameFormField(form, "name");
  const isReady = useIsFormReady(form);
  const isBusy = useIsSessionInStatuses(busyStatuses);
  const submit = form.handleSubmit(({ name }) => submitProfile({ name }, "register"));
  useBackButtonHandler();
  return (
    <Screen header={<NavigationScreenHeader level="1" accessoryRight={<SkipLabel />} />}>
      <KeyboardAwareScrollView extraHeight={0} contentContainerStyle={styles.content}>
        <Text category="h2" role="heading" style={styles.title}>
          {_("Almost there...")}
        </Text>
        <Text>{_("Your name is set to:")}</Text>
        <Text category="s1">{currentName}</Text>
        <Text appearance="hint" style={styles.reason}>
          {_("Add your real name to build credibility and connect better with other people on {brandName}", {
            brandName,
          })}
        </Text>
        <TextFormFieldInput
          {...nameField}
          label={_("Your name")}
          placeholder={_("Enter your name")}
          testID="nameInput"
          autoFocus
          autoCapitalize="words"
          autoComplete="name"
          returnKeyType="done"
          style={styles.field}
          disabled={isBusy}
          onSubmitEditing={isReady ? submit : undefined}
        />
        <ProceedButton disabled={!isReady || isBusy} onPress={submit}>
          {_("Finish")}
        </ProceedButton>
      </KeyboardAwareScrollView>
    </Screen>
  );
}

const { primarySpacing, secondarySpacing, sectionSpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { paddingHorizontal: primarySpacing, paddingBottom: 2 * primarySpacing },
  title: { marginTop: ternarySpacing, marginBottom: sectionSpacing },
  field: { marginBottom: secondarySpacing },
  reason: { marginTop: primarySpacing, marginBottom: sectionSpacing },
});
