import { createSelector } from "reselect";
import { createResourceSelector, selectIsResourceCreationInErrorState } from "src/api";
import { Resource, type RootState } from "src/core";
import { AdContactInfoRole, type UserSettings } from "src/domain";

export const selectUserSettings = createResourceSelector(Resource.USER_SETTINGS);

const createSwitchSelector =
  (name: Exclude<keyof UserSettings, "pushNotificationLanguage">) =>
  (state: RootState): boolean =>
    selectUserSettings(state)?.[name] ?? false;

export const selectPhoneNumberVisibilitySetting = createSwitchSelector("showPhoneNumberInAds");
export const selectAllowChatCommunicationInAds = createSwitchSelector("allowChatCommunicationInAds");
export const selectRecommendationsNotificationSetting = createSwitchSelector(
  "recommendationsNotificationsActive",
);
export const selectOffersNotificationsSetting = createSwitchSelector("offersNotificationsActive");
export const selectChatSafetyTipsSetting = createSwitchSelector("chatSafetyTipsActive");
export const selectAllowCallForPriceSetting = createSwitchSelector("allowCallForPriceAds");

/** The ways of contact that a new ad starts with: whoever allows none, or whose settings are unknown, gets the chat. */
export const selectUserSettingsAsContactInfoRoles = createSelector(
  [selectPhoneNumberVisibilitySetting, selectAllowChatCommunicationInAds],
  (showsPhone, allowsChat): AdContactInfoRole[] => [
    ...(showsPhone ? [AdContactInfoRole.PHONE] : []),
    ...(allowsChat || !showsPhone ? [AdContactInfoRole.CHAT] : []),
  ],
);

export const selectIsUserSettingsCreationStatusFailed = selectIsResourceCreationInErrorState(
  Resource.USER_SETTINGS,
);
