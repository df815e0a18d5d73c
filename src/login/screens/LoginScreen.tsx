import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { NavigationScreenHeader } from "src/generic/screen";
import { MainRoutes, useRouteParams } from "src/navigation";
import {
  loginWithApple,
  loginWithEmail,
  loginWithFacebook,
  loginWithGoogle,
  loginWithHuawei,
  loginWithPhone,
} from "../actions";
import { AuthMethodsScreen } from "../components/AuthMethodsScreen";
import { CloseLoginButton } from "../components/CloseLoginButton";
import { RegisterCTA } from "../components/links";

export default function LoginScreen() {
  const brandName = useBrandName();
  const { dismissible = true } = useRouteParams(MainRoutes.LOGIN);
  return (
    <AuthMethodsScreen
      title={_("Log in to your {brandName} account", { brandName })}
      header={
        dismissible ? <NavigationScreenHeader level="1" accessoryLeft={<CloseLoginButton />} /> : undefined
      }
      testIDPrefix="loginButton"
      methods={{
        Google: { title: _("Log In with Google"), action: loginWithGoogle },
        Facebook: { title: _("Log In with Facebook"), action: loginWithFacebook },
        Apple: { title: _("Sign In with Apple"), action: loginWithApple },
        Huawei: { title: _("Log In with Huawei ID"), action: loginWithHuawei },
        Email: { title: _("Log In with Email"), action: loginWithEmail },
        Phone: { title: _("Log In with Phone"), action: loginWithPhone },
      }}
      footer={<RegisterCTA />}
    />
  );
}
