import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, LoginUsernameType } from "src/core";
import { Text, Touchable } from "src/kit";
import { goToLoginScreen, MainRoutes, navigationDispatch, useRouteParams } from "src/navigation";
import { SessionErrorKey } from "src/session/constants";
import { commonStyles, Dimensions } from "src/theme";
import { registerWithUsername } from "../actions";
import { AuthContainerScreen } from "../components/AuthContainerScreen";
import { AuthErrorBanner } from "../components/AuthErrorBanner";
import { LoginCTA } from "../components/links";
import { ProceedButton } from "../components/ProceedButton";
import { getDeferredUsername } from "../deferredUsername";
import { UsernameInput, useCredentialsForm, usernameField } from "../forms";

function AlreadyRegistered({ isEmail }: { isEmail: boolean }) {
  const kind = isEmail ? _("email") : _("phone number");
  return (
    <AuthErrorBanner testID="accountAlreadyExistedBanner" style={styles.underButton}>
      <View style={styles.sentence}>
        <Text isNews category="p1">
          {_("This {0} is already linked to an existing account. To continue,", { 0: kind })}
        </Text>
        <Touchable
          role="link"
          activeOpacity={0.5}
          hitSlop={Dimensions.secondarySpacing}
          onPress={() => navigationDispatch(goToLoginScreen)}
        >
          <Text category="s1" style={commonStyles.textUnderlined}>
            {_("Log in")}
          </Text>
        </Touchable>
      </View>
    </AuthErrorBanner>
  );
}

/** Asks for the e-mail address or the phone number of a new account. */
export default function RegisterWithUsernameScreen() {
  const { usernameType } = useRouteParams(MainRoutes.REGISTER_WITH_USERNAME);
  const dispatch = useDispatch();
  const field = usernameField(usernameType);
  const [typedAtLogin] = useState(getDeferredUsername);
  const { form, isReady, isBusy, refusalOf } = useCredentialsForm(
    usernameType,
    { [field]: typedAtLogin?.[field] ?? "" },
    { [SessionErrorKey.ACCOUNT_ALREADY_REGISTERED]: { [field]: "" } },
  );
  const submit = form.handleSubmit((username) => void dispatch(registerWithUsername(username)));

  const isEmail = usernameType === LoginUsernameType.EMAIL;
  return (
    <AuthContainerScreen
      title={isEmail ? _("Create account with Email") : _("Create account with Phone")}
      footerCTA={<LoginCTA />}
    >
      <UsernameInput
        form={form}
        type={usernameType}
        disabled={isBusy}
        autoFocus
        returnKeyType="next"
        onSubmitEditing={isReady ? submit : undefined}
      />
      <ProceedButton disabled={!isReady || isBusy} onPress={submit}>
        {_("Next")}
      </ProceedButton>
      {refusalOf(field) === SessionErrorKey.ACCOUNT_ALREADY_REGISTERED && (
        <AlreadyRegistered isEmail={isEmail} />
      )}
    </AuthContainerScreen>
  );
}

const styles = StyleSheet.create({
  underButton: { marginTop: Dimensions.primarySpacing },
  sentence: { flexDirection: "row", flexWrap: "wrap", columnGap: Dimensions.elementSpacing },
});
