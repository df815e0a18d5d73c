import { _ } from "src/core";
import { BackHeader } from "src/generic";

export const SettingsHeader = () => <BackHeader title={_("Settings")} />;

export const NotificationsSettingsHeader = () => <BackHeader title={_("Notifications")} />;

export const PrivacySettingsHeader = () => <BackHeader title={_("Privacy")} />;

export const UserPreferencesHeader = () => <BackHeader title={_("User Preferences")} />;

export const ManageAccountHeader = () => <BackHeader title={_("Manage account")} />;

export const AccountSuspensionHeader = () => <BackHeader title={_("Delete account")} />;

export const ChangePasswordHeader = () => <BackHeader title={_("Change Password")} />;

export const CreatePasswordHeader = () => <BackHeader title={_("Create Password")} />;

export const BillingInformationHeader = () => <BackHeader title={_("Billing Information")} />;
