import { useIsDeliveryEnabled } from "src/api/settings";
import { _, addTestID } from "src/core";
import { OptionList, type OptionRow } from "src/generic/rows";
import {
  MainRoutes,
  useNavigateToAddressesList,
  useNavigateToNotificationsSettings,
  useNavigateToPrivacySettings,
  useNavigateToUserPreferences,
  useNavigation,
} from "src/navigation";
import { useIsUserProAgent, useUserExternalID } from "src/session";
import { createScreenTrackingEvent, EventName, PageType, useTrackedCallback } from "src/tracking";

const privacyEvent = createScreenTrackingEvent(PageType.SETTINGS, EventName.USER_CLICK_PRIVACY);
const notificationsEvent = createScreenTrackingEvent(PageType.SETTINGS, EventName.USER_CLICK_NOTIFICATIONS);

function useAddressInformationOption(): OptionRow | undefined {
  const row = {
    ...addTestID("addressInformation"),
    title: _("Address Information"),
    description: _("Edit your Address Information."),
    onPress: useNavigateToAddressesList(),
  };
  return useIsDeliveryEnabled() ? row : undefined;
}

/** The account of an agent belongs to the agency. */
function useDeletionOption(): OptionRow | undefined {
  const navigation = useNavigation();
  const row = {
    ...addTestID("ManageAccountListItem"),
    title: _("Delete account"),
    description: _("Take action on account"),
    onPress: () => navigation.navigate(MainRoutes.ACCOUNT_SUSPENSION_SCREEN),
  };
  return useIsUserProAgent() ? undefined : row;
}

export function SettingsList() {
  const ofAccount = [
    {
      ...addTestID("PrivacyListItem"),
      title: _("Privacy"),
      description: _("Phone number visibility"),
      onPress: useTrackedCallback(useNavigateToPrivacySettings(), privacyEvent),
    },
    {
      ...addTestID("NotificationsListItem"),
      title: _("Notifications"),
      description: _("Recommendations and special communication"),
      onPress: useTrackedCallback(useNavigateToNotificationsSettings(), notificationsEvent),
    },
    useDeletionOption(),
    useAddressInformationOption(),
  ].filter((row) => row !== undefined);
  const preferences = {
    ...addTestID("UserPreferencesListItem"),
    title: _("User Preferences"),
    description: _("Customize appearance"),
    onPress: useNavigateToUserPreferences(),
  };
  return (
    <OptionList
      testID="SettingsList"
      options={useUserExternalID() ? [...ofAccount, preferences] : [preferences]}
    />
  );
}
