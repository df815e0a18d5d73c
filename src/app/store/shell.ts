import { API_SHELL, type ApiShell } from "src/api";
import { getCurrentRoute, goBack, navigate, navigationResetToLogin } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { refreshAccessToken, SESSION_SHELL, type SessionShell } from "src/session";

/** Hands backend access and session what lies above them. */
export function createShell(): Record<string, unknown> {
  const api: ApiShell = {
    refreshAccessToken,
    navigate,
    goBack,
    getCurrentRoute,
    showToast: ({ text1, text2 }) => alerts.alert(text1, text2),
  };
  const session: SessionShell = { resetToLogin: navigationResetToLogin };
  return { [API_SHELL]: api, [SESSION_SHELL]: session };
}
