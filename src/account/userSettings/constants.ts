import { CommunicationMethod } from "src/core";

export const CommunicationMethodToUserSettings = Object.freeze({
  [CommunicationMethod.CHAT]: { allowChatCommunicationInAds: true, showPhoneNumberInAds: false },
  [CommunicationMethod.PHONE]: { allowChatCommunicationInAds: false, showPhoneNumberInAds: true },
  [CommunicationMethod.BOTH]: { allowChatCommunicationInAds: true, showPhoneNumberInAds: true },
});
