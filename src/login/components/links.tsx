import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { useBrandName } from "src/api/settings";
import { _, addTestID, useShouldBlockOTPSend } from "src/core";
import { Text, Touchable } from "src/kit";
import {
  goToLoginScreen,
  goToRegisterScreen,
  MainRoutes,
  navigationDispatch,
  useNavigation,
} from "src/navigation";
import { Dimensions } from "src/theme";
import { EventName, type TrackedEvent, trackEventAction, useTrackEvent } from "src/tracking";
import type { Username } from "../types";

interface TextLinkProps {
  text: string;
  testID: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

function TextLink({ text, testID, disabled, ...touchable }: TextLinkProps) {
  return (
    <Touchable
      {...touchable}
      {...addTestID(testID)}
      role="link"
      disabled={disabled}
      activeOpacity={0.5}
      hitSlop={Dimensions.secondarySpacing}
      style={[styles.link, touchable.style]}
    >
      <Text category="s1" status="primary" appearance={disabled ? "disabled" : "default"} style={styles.text}>
        {text}
      </Text>
    </Touchable>
  );
}

const signUpEvent: TrackedEvent = { event: EventName.CLICK_SIGNUP, parameters: { page_type: "login" } };
const loginEvent: TrackedEvent = { event: EventName.CLICK_LOGIN, parameters: { page_type: "signup" } };

/** Leads from login to sign-up. */
export function RegisterCTA() {
  const brandName = useBrandName();
  const track = useTrackEvent(signUpEvent);
  const open = () => {
    navigationDispatch(goToRegisterScreen);
    track();
  };
  return (
    <TextLink
      text={_("New to {brandName}? Create an account", { brandName })}
      testID="createAccount"
      onPress={open}
    />
  );
}

/** Leads from sign-up to login. */
export function LoginCTA() {
  const track = useTrackEvent(loginEvent);
  const open = () => {
    navigationDispatch(goToLoginScreen);
    track();
  };
  return <TextLink text={_("Already have an account? Log in")} testID="loginCTA" onPress={open} />;
}

const getOption = ({ email, phoneNumber }: Username) => (phoneNumber && "phone") || (email && "email");

export function ForgotPasswordCTA({ username, style }: { username: Username; style?: StyleProp<ViewStyle> }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const open = () => {
    navigation.navigate(MainRoutes.FORGOT_PASSWORD, { username });
    const option = getOption(username);
    const parameters = option ? { option } : {};
    dispatch(trackEventAction({ event: EventName.CLICK_PASSWORD_FORGOT, parameters }));
  };
  return (
    <TextLink
      text={_("Forgot your password?")}
      testID="forgotPasswordText"
      disabled={useShouldBlockOTPSend()}
      style={style}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: "center" },
  text: { textAlign: "center" },
});
