import { API_SHELL, type ApiShell } from "src/api";
import { _ } from "src/core";
import { createStorageNotice, Toast } from "src/generic";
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
  const session: SessionShell = {
    resetToLogin: navigationResetToLogin,
    noteStoredLogin: createStorageNotice(() => _("You will have to log in again next time")),
  };
  return { [API_SHELL]: api, [SESSION_SHELL]: session };
}
