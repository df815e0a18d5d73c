import type { Middleware } from "redux";
import { CategoryRefineAction, DraftSearchFiltersType, LocationRefineAction, Resource } from "src/core";
import { MessagingActions } from "src/notifications";
import { LeadActions, TrackingActions } from "src/tracking";

const withPrefix = (prefix: string, verbs: string) => verbs.split(" ").map((verb) => `${prefix}/${verb}`);

const fetchRequests = Object.values(Resource).map((key) => `${key.toUpperCase()}/FETCH/INIT`);

const draftFilterCommands = Object.values(DraftSearchFiltersType).flatMap((key) =>
  withPrefix(key.toUpperCase(), "SET_FILTERS_FROM_PARAMS SET_FILTER_FOR_FIELD RESET_FILTERS"),
);

const vocabularies = [
  withPrefix("CONTACT_ACTION", "CHAT PHONE SMS WHATSAPP"),
  Object.values(LeadActions),
  Object.values(TrackingActions),
  withPrefix(
    "SEARCH_SAGA",
    "REFINE_SEARCH SEARCH_FROM_NAVIGATION_PARAMS NAVIGATE_TO_SEARCH NAVIGATE_TO_REMARKETING",
  ),
  Object.values(CategoryRefineAction),
  Object.values(LocationRefineAction),
  withPrefix("SORT_OPTIONS", "CHANGE_SORTING CHANGE_SORTING_FROM_FILTERS"),
  withPrefix(
    "CHAT",
    "SEND_TEXT_MESSAGE SEND_LOCATION_MESSAGE SEND_NEGOTIATION_MESSAGE DELETE_ROOM DELETE_ACTIVE_ROOM BLOCK_USER " +
      "BLOCK_ACTIVE_ROOM_USER CHAT_ROOM_ACTIONS NAVIGATE_TO_SELLER_PROFILE NAVIGATE_TO_CHAT_LINK",
  ),
  withPrefix(
    "SESSION",
    "RESET_PASSWORD RESTORE LOGOUT REGISTER LOGIN LOGIN_WITH_PASSWORD LOGIN_WITH_AUTHORIZATION_CODE FORGOT_PASSWORD " +
      "CREATE_INITIAL_PASSWORD_AND_LOGIN CHANGE_PASSWORD DELETE_ACCOUNT ERROR REGISTER_WITH_USERNAME " +
      "REGISTER_WITH_SOCIAL_IDENTITY ABORT_REGISTER_SOCIAL_IDENTITY",
  ),
].flat();

const singleCommands = [
  "LOCATION_SERVICE/UPDATE_LOCATION",
  MessagingActions.REGISTER_UNREGISTER_DEVICE,
  "INAPPREVIEW/ASK_FOR_REVIEW_AD_VIEW",
  ...withPrefix("DRAFTAD", "RETRY_PHOTO_UPLOAD PERSIST_DRAFT_AD EDIT_AD SUBMIT_AD"),
  "ORDERS/HANDLE_PAYMENT_SUCCESS",
  ...withPrefix("AGENCYAGENTS", "CHANGE_AGENT REMOVE_AGENT INVITE_AGENT"),
  ...withPrefix("PROTOOLLEADS", "CONTACT NAVIGATE_TO_AD"),
  "ADPRODUCTCREDITCOST/CONSUME",
];

/** Actions that only sagas handle. */
export const ignoredActions: ReadonlySet<string> = new Set([
  ...fetchRequests,
  ...draftFilterCommands,
  ...vocabularies,
  ...singleCommands,
]);

/** Stands last in the chain: what it drops has reached the sagas but no reducer. */
export const ignoreActionsMiddleware: Middleware = () => (next) => (action) => {
  const { type } = action as { type?: unknown };
  return typeof type === "string" && ignoredActions.has(type) ? undefined : next(action);
};
