import { API_SHELL, type ApiShell } from "src/api";
import { Toast } from "src/generic";
import { getCurrentRoute, goBack, navigate, navigationResetToLogin } from "src/navigation";
import { refreshAccessToken, SESSION_SHELL, type SessionShell } from "src/session";

/** Hands backend access and session what lies above them. */
export function createShell(): Record<string, unknown> {
  const api: ApiShell = {
    refreshAccessToken,
    navigate,
    goBack,
    getCurrentRoute,
    showToast: Toast.show,
  };
  const session: SessionShell = { resetToLogin: navigationResetToLogin };
  return { [API_SHELL]: api, [SESSION_SHELL]: session };
}
