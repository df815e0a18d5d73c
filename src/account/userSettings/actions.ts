import { createResourceActions } from "src/api";
import type { UserSettings } from "src/domain";
import type { SomeUserSettings } from "./types";

export const UserSettingsActions = Object.freeze({
  ...createResourceActions("USERSETTINGS"),
  SET_SETTING: "USERSETTINGS/SET_SETTING",
} as const);

/** Changes several settings, which are saved or refused together. */
export const setBatchSettings = (data: SomeUserSettings) => ({ type: UserSettingsActions.SET_SETTING, data });

const setSetting = <Key extends keyof UserSettings>(key: Key, value: UserSettings[Key]) =>
  setBatchSettings({ [key]: value });

export const setShowPhoneNumberInAds = (value: boolean) => setSetting("showPhoneNumberInAds", value);
export const setAllowChatCommunicationInAds = (value: boolean) =>
  setSetting("allowChatCommunicationInAds", value);
export const setChatSafetyTips = (value: boolean) => setSetting("chatSafetyTipsActive", value);
export const setOffersNotifications = (value: boolean) => setSetting("offersNotificationsActive", value);
export const setRecommendationsNotifications = (value: boolean) =>
  setSetting("recommendationsNotificationsActive", value);
export const setPushNotificationLanguage = (language: string) =>
  setSetting("pushNotificationLanguage", language);

/** Replaces the record in the store; the backend hears nothing of it. */
export const setSettings = (data: SomeUserSettings | null) => ({ type: UserSettingsActions.SET, data });
export const setSettingsCreationError = (error: unknown) => ({
  type: UserSettingsActions.SET_CREATION_ERROR,
  error,
});
