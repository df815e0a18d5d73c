import { useSelector } from "src/core";
import { AdUtils } from "src/domain";
import {
  selectIsAccountSuspended,
  selectIsChatSuspended,
  selectIsRegularUser,
  selectIsUserAgent,
  selectIsUserDalmericAgent,
  selectIsUserProAgent,
  selectUserEmail,
  selectUserExternalID,
  selectUserPhoneNumber,
  selectUserProfile,
} from "./selectors";

export const useUserProfile = () => useSelector(selectUserProfile);
export const useUserExternalID = () => useSelector(selectUserExternalID);
export const useUserPhoneNumber = () => useSelector(selectUserPhoneNumber);
export const useUserEmail = () => useSelector(selectUserEmail);
export const useIsUserProAgent = () => useSelector(selectIsUserProAgent);
export const useIsUserDalmericAgent = () => useSelector(selectIsUserDalmericAgent);
export const useIsUserAgent = () => useSelector(selectIsUserAgent);
export const useIsRegularUser = () => useSelector(selectIsRegularUser);
export const useIsAccountSuspended = () => useSelector(selectIsAccountSuspended);
export const useIsChatSuspended = () => useSelector(selectIsChatSuspended);

export function useIsCurrentUser(externalID: string | null | undefined): boolean {
  const userExternalID = useUserExternalID();
  return Boolean(externalID) && externalID === userExternalID;
}

export function useCanActiveUserEditAd(ad: Parameters<typeof AdUtils.canEditAd>[0]): boolean {
  const userExternalID = useUserExternalID();
  return Boolean(ad) && AdUtils.canEditAd(ad, userExternalID);
}
