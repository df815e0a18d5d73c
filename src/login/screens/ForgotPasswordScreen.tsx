import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _, LoginUsernameType } from "src/core";
import { useDefaultForm } from "src/generic/forms";
import { Text } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { forgotPassword } from "../actions";
import { AuthContainerScreen } from "../components/AuthContainerScreen";
import { ProceedButton } from "../components/ProceedButton";
import { loadingSessionStatuses } from "../constants";
import { UsernameInput, useIsFormReady } from "../forms";
import { useIsSessionInStatuses } from "../hooks";
import type { Credentials } from "../types";

/** Asks whose password is to be replaced. */
export default function ForgotPasswordScreen() {
  const { username } = useRouteParams(MainRoutes.FORGOT_PASSWORD);
  const dispatch = useDispatch();
  const isEmail = "email" in username;
  const { form } = useDefaultForm<Credentials>({ email: "", phoneNumber: "", password: "", ...username });
  const isReady = useIsFormReady(form);
  const isBusy = useIsSessionInStatuses(loadingSessionStatuses);
  const submit = form.handleSubmit((given) => void dispatch(forgotPassword(given)));
  return (
    <AuthContainerScreen title={_("Forgot Password")}>
      <Text appearance="hint" style={styles.hint}>
        {_("We’ll send a verification code to this {target} if it matches an existing account", {
          target: isEmail ? _("email") : _("phone number"),
        })}
      </Text>
      <UsernameInput
        form={form}
        type={isEmail ? LoginUsernameType.EMAIL : LoginUsernameType.PHONE}
        label={isEmail ? _("Email address") : undefined}
        hideMessage
        disabled={isBusy}
        autoFocus
        returnKeyType="next"
        onSubmitEditing={isReady ? submit : undefined}
      />
      <ProceedButton disabled={!isReady || isBusy} onPress={submit}>
        {_("Next")}
      </ProceedButton>
    </AuthContainerScreen>
  );
}

const styles = StyleSheet.create({ hint: { marginBottom: Dimensions.sectionSpacing } });
