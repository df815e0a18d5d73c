import { useDispatch } from "react-redux";
import { useSelector } from "src/core";
import { MainRoutes, replaceLastScreen, useNavigation } from "src/navigation";
import { useUserProfile } from "src/session";
import {
  createScreenTrackingEvent,
  type EventName,
  PageSection,
  type PageType,
  trackEventAction,
} from "src/tracking";
import {
  selectAreDocumentsUploaded,
  selectAreSelfiesUploaded,
  selectDocumentsExternalIDs,
  selectPhoto,
  selectSelfiesExternalIDs,
  selectUserVerification,
} from "./selectors";

export const useUserVerification = () => useSelector(selectUserVerification);
export const useDocumentsExternalIDs = () => useSelector(selectDocumentsExternalIDs);
export const useSelfiesExternalIDs = () => useSelector(selectSelfiesExternalIDs);
export const useAreDocumentsUploaded = () => useSelector(selectAreDocumentsUploaded);
export const useAreSelfiesUploaded = () => useSelector(selectAreSelfiesUploaded);
export const usePhoto = (externalID: string) => useSelector((state) => selectPhoto(state, externalID));

/** Opens the first step in place of the invitation. */
export function useStartVerificationFlow(): () => void {
  const navigation = useNavigation();
  const firstStep = useUserProfile()?.isPhoneNumberVerified
    ? MainRoutes.USER_VERIFICATION_CONFIRM_PHONE
    : MainRoutes.USER_VERIFICATION_VERIFY_PHONE;
  return () => navigation.dispatch(replaceLastScreen(firstStep));
}

/** Tracks a press in the body of the page. */
export function useTrackPress(pageType: PageType): (event: EventName, value?: string) => void {
  const dispatch = useDispatch();
  return (event, value) => {
    dispatch(
      trackEventAction(createScreenTrackingEvent(pageType, event, PageSection.BODY, value ? { value } : {})),
    );
  };
}
