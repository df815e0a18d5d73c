import { useCallback } from "react";
import { useDispatch } from "react-redux";
import {
  useBrandName,
  useEnableSubmitCustomerServiceRequest,
  useIsSupportChatEnabled,
} from "src/api/settings";
import { _, addTestID, BRANDING, ENVIRONMENT, ErrorTracker } from "src/core";
import { InAppReviewReason } from "src/domain";
import { shareSocialLink } from "src/generic/links";
import type { OptionRow } from "src/generic/rows";
import {
  useNavigateToHelpCenter,
  useNavigateToLiveChatSupport,
  useNavigateToSubmitRequest,
} from "src/navigation";
import { askForReview } from "src/review";
import { createScreenTrackingEvent, EventName, PageType, useTrackedCallback } from "src/tracking";

const helpEvent = createScreenTrackingEvent(PageType.HELP_AND_SUPPORT, EventName.USER_HELP_CLICK);
const feedbackEvent = createScreenTrackingEvent(PageType.HELP_AND_SUPPORT, EventName.USER_CLICK_FEEDBACK);
const invitationEvent = createScreenTrackingEvent(
  PageType.HELP_AND_SUPPORT,
  EventName.USER_CLICK_INVITE_FRIENDS,
);
const requestEvent = createScreenTrackingEvent(PageType.HELP_AND_SUPPORT, EventName.USER_SUBMIT_REQUEST);

function useAskReview(): () => void {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch(askForReview(InAppReviewReason.RATE_US)), [dispatch]);
}

function useInvitationRow(): OptionRow {
  const brandName = useBrandName();
  const invite = () => {
    const title = _("I'm using #{brandName}, buying and selling is much easier.", { brandName });
    shareSocialLink({ title, url: BRANDING.marketURL }).catch(ErrorTracker.captureException);
  };
  return {
    ...addTestID("inviteFriends"),
    title: _("Invite friends to {brandName}", { brandName }),
    description: _("Invite your friends to buy and sell"),
    onPress: useTrackedCallback(invite, invitationEvent),
  };
}

export function useHelpAndSupportData(): OptionRow[] {
  const request = {
    ...addTestID("submitRequest"),
    title: _("Submit Request"),
    description: _("Submit an email to the customer service"),
    onPress: useTrackedCallback(useNavigateToSubmitRequest(), requestEvent),
  };
  const chat = {
    ...addTestID("chatWithUs"),
    title: _("Chat with us"),
    description: _("Chat with one of our customer support agents"),
    onPress: useNavigateToLiveChatSupport(),
  };
  return [
    {
      ...addTestID("helpCenter"),
      title: _("Help Center"),
      description: _("See FAQ and contact support"),
      onPress: useTrackedCallback(useNavigateToHelpCenter(), helpEvent),
    },
    {
      ...addTestID("rateUs"),
      title: _("Feedback"),
      description: _("Take a moment to let us know how we're doing"),
      onPress: useTrackedCallback(useAskReview(), feedbackEvent),
    },
    useInvitationRow(),
    ...(useEnableSubmitCustomerServiceRequest() ? [request] : []),
    ...(useIsSupportChatEnabled() ? [chat] : []),
    { ...addTestID("version"), title: _("Version"), description: ENVIRONMENT.version },
  ];
}
