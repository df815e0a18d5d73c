import { useNavigation } from "@react-navigation/native";
import { useCallback } from "react";
import { useI18n } from "src/core";
import { ModalRoutes } from "src/navigation/constants";
import { permissions } from "src/platform/permissions";

/** The app's own page in the system's settings. */
export const OpenAppSettings = { open: () => permissions.openSettings() };

/** Gives a function that explains what is missing and leads to the settings. */
function useShowSettingsPrompt(title: string, description: string): () => void {
  const navigation = useNavigation();
  return useCallback(
    () => navigation.navigate(ModalRoutes.SYSTEM_SETTINGS_MODAL, { title, description }),
    [navigation, title, description],
  );
}

export function useShowGalleryPermissionsModal(): () => void {
  const { _ } = useI18n();
  return useShowSettingsPrompt(
    _("Gallery permissions not provided"),
    _("Please provide permissions in order to access image gallery"),
  );
}

export function useShowFilesPermissionModal(): () => void {
  const { _ } = useI18n();
  return useShowSettingsPrompt(
    _("Files permission not provided"),
    _("Please provide permissions in order to access files"),
  );
}
