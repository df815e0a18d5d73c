import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { type CommunicationMethod, useSelector } from "src/core";
import { contactInfoRolesToCommunicationMethod } from "../contactMethod/contactRoles";
import * as actions from "./actions";
import { CommunicationMethodToUserSettings } from "./constants";
import * as selectors from "./selectors";

export const useUserSettings = () => useSelector(selectors.selectUserSettings);

function useUserSettingStateFactory(
  selectValue: typeof selectors.selectChatSafetyTipsSetting,
  createChange: typeof actions.setChatSafetyTips,
): [value: boolean, setValue: (value: boolean) => void] {
  const dispatch = useDispatch();
  const setValue = useCallback(
    (value: boolean) => void dispatch(createChange(value)),
    [dispatch, createChange],
  );
  return [useSelector(selectValue), setValue];
}

export const useRecommendationsNotificationSetting = () =>
  useUserSettingStateFactory(
    selectors.selectRecommendationsNotificationSetting,
    actions.setRecommendationsNotifications,
  );
export const useOffersNotificationsSetting = () =>
  useUserSettingStateFactory(selectors.selectOffersNotificationsSetting, actions.setOffersNotifications);
export const usePhoneNumberVisibilitySetting = () =>
  useUserSettingStateFactory(selectors.selectPhoneNumberVisibilitySetting, actions.setShowPhoneNumberInAds);
export const useChatSafetyTipsSetting = () =>
  useUserSettingStateFactory(selectors.selectChatSafetyTipsSetting, actions.setChatSafetyTips);
export const useAllowChatCommunicationInAds = () =>
  useUserSettingStateFactory(
    selectors.selectAllowChatCommunicationInAds,
    actions.setAllowChatCommunicationInAds,
  );

export const useCurrentCommunicationMethods = () =>
  contactInfoRolesToCommunicationMethod(useSelector(selectors.selectUserSettingsAsContactInfoRoles));

export function useChangeCommunicationSettings(): (method: CommunicationMethod) => void {
  const dispatch = useDispatch();
  return useCallback(
    (method) => void dispatch(actions.setBatchSettings(CommunicationMethodToUserSettings[method])),
    [dispatch],
  );
}
