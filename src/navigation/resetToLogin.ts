import { navigationDispatch } from "./service";
import { resetToLoginAction } from "./stackActions";

/** Where a session that cannot be refreshed ends. */
export const navigationResetToLogin = (): void => navigationDispatch(resetToLoginAction);
