export { NotificationsSettingsList as UserNotificationsSettingsList } from "./NotificationsSettingsList";
export * from "./privacyRows";
export { SettingsList } from "./SettingsList";
export { UserPreferencesList } from "./UserPreferencesList";
