import { HeaderCloseButton } from "src/generic/screen";
import { useCloseLogin } from "../hooks";

export const CloseLoginButton = () => <HeaderCloseButton onPress={useCloseLogin()} />;
