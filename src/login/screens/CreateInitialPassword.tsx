import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { useDefaultForm, usePasswordFormField } from "src/generic/forms";
import { PasswordInput } from "src/generic/inputs";
import { Icon, type InputHandle, Text, useTheme } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { AuthContainerScreen } from "../components/AuthContainerScreen";
import { LoginCTA } from "../components/links";
import { ProceedButton } from "../components/ProceedButton";
import { TermsAndConditionsCTA } from "../components/TermsAndConditionsCTA";
import { CreatePasswordActions, loadingSessionStatuses } from "../constants";
import { useIsFormReady } from "../forms";
import { useCreateInitialPasswordAndLogin, useIsSessionInStatuses } from "../hooks";

interface Passwords {
  newPassword: string;
  confirmationPassword: string;
}

function SessionsHint() {
  const theme = useTheme();
  return (
    <View style={styles.sessions} {...addTestID("invalidateSessions")}>
      <Icon
        name={Icons.INFO}
        width={Dimensions.iconSecondary}
        height={Dimensions.iconSecondary}
        fill={theme["text-hint-color"]}
      />
      <Text category="p2" appearance="hint" style={styles.sessionsText}>
        {_("This requires all devices to log in with the new password")}
      </Text>
    </View>
  );
}

const describeReset = () => ({
  title: _("Choose a new password"),
  hint: _(
    "To secure your account and log in faster, choose a strong password you haven’t used before, is at least 8 characters long and has at least 1 number, 1 special character, 1 letter",
  ),
  password: _("New Password"),
  confirmation: _("Confirm New Password"),
  submit: _("Submit"),
});

const describeSignUp = () => ({
  title: _("Create a password"),
  hint: undefined,
  password: _("Password"),
  confirmation: _("Confirm Password"),
  submit: _("Agree and Create Account"),
});

/** The password of a new account, or the one that takes the place of a forgotten password. */
export default function CreateInitialPassword() {
  const { username, action } = useRouteParams(MainRoutes.CREATE_INITIAL_PASSWORD);
  const isReset = action === CreatePasswordActions.RESET_PASSWORD;
  const texts = isReset ? describeReset() : describeSignUp();
  const confirmation = useRef<InputHandle>(null);
  const { form } = useDefaultForm<Passwords>({ newPassword: "", confirmationPassword: "" });
  const newPasswordField = usePasswordFormField(form, "newPassword", {
    withMinLength: true,
    withPatternValidation: true,
  });
  const confirmationField = usePasswordFormField(form, "confirmationPassword", {
    confirmationFieldName: "newPassword",
  });
  const isReady = useIsFormReady(form);
  const isBusy = useIsSessionInStatuses(loadingSessionStatuses);
  const createPassword = useCreateInitialPasswordAndLogin(action);
  const submit = form.handleSubmit(({ newPassword }) => createPassword(username, newPassword));
  const input = { autoComplete: "new-password", disabled: isBusy, style: styles.field } as const;
  return (
    <AuthContainerScreen title={texts.title} footerCTA={isReset ? undefined : <LoginCTA />}>
      {texts.hint && (
        <Text appearance="hint" style={styles.hint}>
          {texts.hint}
        </Text>
      )}
      <PasswordInput
        {...input}
        {...newPasswordField}
        autoFocus
        label={texts.password}
        placeholder={_("Enter password")}
        testID="newPassword"
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={() => confirmation.current?.focus()}
      />
      <PasswordInput
        {...input}
        {...confirmationField}
        ref={confirmation}
        label={texts.confirmation}
        placeholder={_("Enter password again")}
        testID="confirmationPassword"
        returnKeyType="done"
        onSubmitEditing={isReady ? submit : undefined}
      />
      {isReset ? (
        <SessionsHint />
      ) : (
        <TermsAndConditionsCTA
          align="start"
          text={_("By tapping on Agree and Create Account, you agree to")}
          style={styles.terms}
        />
      )}
      <ProceedButton disabled={!isReady || isBusy} onPress={submit}>
        {texts.submit}
      </ProceedButton>
    </AuthContainerScreen>
  );
}

const { secondarySpacing, sectionSpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  hint: { marginBottom: sectionSpacing },
  field: { marginBottom: secondarySpacing },
  sessions: { flexDirection: "row", gap: ternarySpacing, marginBottom: sectionSpacing },
  sessionsText: { flex: 1 },
  terms: { marginBottom: sectionSpacing },
});
