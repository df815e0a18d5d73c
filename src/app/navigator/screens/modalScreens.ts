import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import {
  bottomScreenModalOptions,
  centeredScreenModalOptions,
  fullScreenModalOptions,
} from "src/generic/modals/constants";
import LoadingModal from "src/modals/screens/LoadingModal";
import ResourceLoadingModal from "src/modals/screens/ResourceLoadingModal";
import SystemSettingsModal from "src/modals/screens/SystemSettingsModal";
import { bottomScreenDisabledGestureOptions, ModalRoutes } from "src/navigation";
import type { ScreenEntry } from "../screenEntry";

// All of them lie over the current screen; they differ in how they arrive.
const still: NativeStackNavigationOptions = { ...centeredScreenModalOptions, animation: "none" };
const fading: NativeStackNavigationOptions = { ...centeredScreenModalOptions, animation: "fade" };
const rising: NativeStackNavigationOptions = { ...bottomScreenModalOptions, animation: "slide_from_bottom" };

/** Shown over the current screen. Those that cover it at once come with the app, the others soon after its start. */
export const modalScreens: readonly ScreenEntry[] = [
  {
    name: ModalRoutes.SYSTEM_SETTINGS_MODAL,
    component: SystemSettingsModal,
    options: centeredScreenModalOptions,
  },
  {
    name: ModalRoutes.SAFETY_TIPS,
    load: () => import("src/chat/screens/SafetyTipsModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.LEARN_MORE,
    load: () => import("src/myads/screens/LearnMoreModal"),
    options: centeredScreenModalOptions,
  },
  {
    name: ModalRoutes.ACTIVATE_NOTIFICATIONS,
    load: () => import("src/notifications/screens/ActivateNotifications"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.REJECT_OFFER,
    load: () => import("src/chat/screens/RejectOfferModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.UNLINK_ACCOUNT_WIPE_DATA,
    load: () => import("src/account/screens/UnlinkAccountWipeDataModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.COUNTRY_PICKER,
    load: () => import("src/modals/screens/CountryPickerModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.REVIEW_FEELING_MODAL,
    load: () => import("src/review/screens/FeelingModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.THANKS_FOR_REVIEW_MODAL,
    load: () => import("src/review/screens/ThanksForFeedbackModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.REPORT_USER_FORM,
    load: () => import("src/account/screens/ReportUserModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.REPORT_AD_FORM,
    load: () => import("src/ad/screens/ReportAdModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.CHAT_GALLERY_MODAL,
    load: () => import("src/chat/screens/ChatGalleryModal"),
    options: fullScreenModalOptions,
  },
  {
    name: ModalRoutes.RESOURCE_LOADING,
    component: ResourceLoadingModal,
    options: bottomScreenDisabledGestureOptions,
  },
  {
    name: ModalRoutes.AD_GALLERY_MODAL,
    load: () => import("src/ad/screens/AdGalleryModal"),
    options: fullScreenModalOptions,
  },
  {
    name: ModalRoutes.SOLD_OUTSIDE,
    load: () => import("src/myads/screens/SoldOutsideModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.PROPERTIES_TYPE_MODAL,
    load: () => import("src/filters/screens/PropertiesTypeModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.USER_VERIFICATION_FLOW,
    load: () => import("src/verification/screens/UserVerificationFlowModal"),
    options: still,
  },
  {
    name: ModalRoutes.USER_VERIFICATION_SUBMIT,
    load: () => import("src/verification/screens/VerificationSubmitModal"),
    options: fading,
  },
  {
    name: ModalRoutes.EDIT_PROFILE_PICTURE,
    load: () => import("src/account/screens/EditProfilePictureModal"),
    options: fading,
  },
  {
    name: ModalRoutes.SUSPEND_ACCOUNT_CONFIRMATION_MODAL,
    load: () => import("src/account/screens/SuspendAccountConfirmationModal"),
    options: centeredScreenModalOptions,
  },
  {
    name: ModalRoutes.USER_VERIFICATION_ERROR,
    load: () => import("src/verification/screens/UserVerificationErrorModal"),
    options: centeredScreenModalOptions,
  },
  {
    name: ModalRoutes.LOADING_MODAL,
    component: LoadingModal,
    options: centeredScreenModalOptions,
  },
  {
    name: ModalRoutes.CHAT_SUSPICIOUS_MESSAGE_MODAL,
    load: () => import("src/chat/screens/SuspiciousMessageModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.CHAT_EXTERNAL_LINK_MODAL,
    load: () => import("src/chat/screens/ChatExternalLinkModal"),
    options: bottomScreenModalOptions,
  },
  {
    name: ModalRoutes.FINISH_SETTING_UP_PROFILE,
    load: () => import("src/account/screens/FinishSettingUpProfileModal"),
    options: centeredScreenModalOptions,
  },
  { name: ModalRoutes.WALLET_TOP_UP, load: () => import("src/packages/screens/WalletTopUp"), options: still },
  {
    name: ModalRoutes.AD_DETAILS_SECTION,
    load: () => import("src/ad/screens/AdDetailsSectionModal"),
    options: rising,
  },
  {
    name: ModalRoutes.AD_MULTIPLE_ENUM_FIELDS_SECTION,
    load: () => import("src/ad/screens/AdMultipleEnumFieldsSectionModal"),
    options: rising,
  },
  {
    name: ModalRoutes.AD_DESCRIPTION_SECTION,
    load: () => import("src/ad/screens/AdDescriptionModal"),
    options: rising,
  },
  {
    name: ModalRoutes.QUICK_RANGE_FILTER,
    load: () => import("src/filters/screens/QuickRangeFilterModal"),
    options: rising,
  },
  {
    name: ModalRoutes.ASSIGN_AGENTS_MODAL,
    load: () => import("src/protool/screens/AssignAgentModal"),
    options: rising,
  },
  {
    name: ModalRoutes.AGENT_ACTION_MODAL,
    load: () => import("src/protool/screens/AgentActionModal"),
    options: rising,
  },
  {
    name: ModalRoutes.UNASSIGN_AGENT_MODAL,
    load: () => import("src/protool/screens/UnassignAgentModal"),
    options: fading,
  },
  {
    name: ModalRoutes.UNASSIGN_AGENT_ADS_MODAL,
    load: () => import("src/protool/screens/UnassignAllAdsModal"),
    options: fading,
  },
  {
    name: ModalRoutes.MILEAGE_INFO_MODAL,
    load: () => import("src/posting/screens/MileageInfoModal"),
    options: fading,
  },
  {
    name: ModalRoutes.QUOTA_SUMMARY_MODAL,
    load: () => import("src/protool/screens/QuotaSummaryModal"),
    options: fading,
  },
  {
    name: ModalRoutes.PROTOOL_LEAD_DETAILS,
    load: () => import("src/protool/screens/LeadDetailsModal"),
    options: rising,
  },
];

/** Modals whose code is fetched together with the business tool. */
export const businessToolModals: ReadonlySet<string> = new Set([
  ModalRoutes.ASSIGN_AGENTS_MODAL,
  ModalRoutes.AGENT_ACTION_MODAL,
  ModalRoutes.UNASSIGN_AGENT_MODAL,
  ModalRoutes.UNASSIGN_AGENT_ADS_MODAL,
  ModalRoutes.PROTOOL_LEAD_DETAILS,
]);
