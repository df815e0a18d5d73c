import { StyleSheet } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { NavigationScreenHeader } from "src/generic/screen";
import { Dimensions } from "src/theme";
import {
  registerWithApple,
  registerWithEmail,
  registerWithFacebook,
  registerWithGoogle,
  registerWithHuawei,
  registerWithPhone,
} from "../actions";
import { AuthMethodsScreen } from "../components/AuthMethodsScreen";
import { CloseLoginButton } from "../components/CloseLoginButton";
import { LoginCTA } from "../components/links";
import { TermsAndConditionsCTA } from "../components/TermsAndConditionsCTA";

export default function RegisterScreen() {
  const brandName = useBrandName();
  return (
    <AuthMethodsScreen
      title={_("Create a new {brandName} account", { brandName })}
      header={<NavigationScreenHeader level="1" accessoryLeft={<CloseLoginButton />} />}
      testIDPrefix="registerButton"
      methods={{
        Google: { title: _("Join with Google"), action: registerWithGoogle },
        Facebook: { title: _("Join with Facebook"), action: registerWithFacebook },
        Apple: { title: _("Sign Up with Apple"), action: registerWithApple },
        Huawei: { title: _("Join with Huawei ID"), action: registerWithHuawei },
        Email: { title: _("Join with Email"), action: registerWithEmail },
        Phone: { title: _("Join with Phone"), action: registerWithPhone },
      }}
      footer={<LoginCTA />}
    >
      <TermsAndConditionsCTA text={_("When creating a new account you agree to")} style={styles.terms} />
    </AuthMethodsScreen>
  );
}

const styles = StyleSheet.create({ terms: { marginTop: Dimensions.ternarySpacing } });
