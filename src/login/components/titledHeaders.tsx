import { _ } from "src/core";
import { BackHeader } from "src/generic";

export const LoginHeader = () => <BackHeader title={_("Login")} />;

export const ForgetPasswordHeader = () => <BackHeader title={_("Forget password")} />;
