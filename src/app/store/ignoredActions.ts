import type { Middleware } from "redux";
import { ContactActionType } from "src/ad/constants";
import { actionsOfResource } from "src/api";
import { ChatActions } from "src/chat/constants";
import {
  CategoryRefineAction,
  DraftSearchFiltersType,
  LocationRefineAction,
  Resource,
  SearchSagaActions,
} from "src/core";
import { createDraftSearchFiltersActions } from "src/filters/searchDrafts/actions";
import { LocationServiceActions } from "src/locations/actions";
import { MessagingActions } from "src/notifications";
import { OrdersActions } from "src/packages/actions";
import { DraftAdActions } from "src/posting/actions";
import { AgencyAgentsActions } from "src/protool/agents/actions";
import { AdProductCreditCostsActions } from "src/protool/creditCosts/actions";
import { ProToolLeadsActions } from "src/protool/leads/actions";
import { InAppReviewsActions } from "src/review/actions";
import { SortOptionActions } from "src/search/sort/actions";
import { SessionActions } from "src/session";
import { LeadActions, TrackingActions } from "src/tracking";

const fetchRequests = Object.values(Resource).map((key) => actionsOfResource(key).FETCH);

const draftFilterCommands = Object.values(DraftSearchFiltersType)
  .map(createDraftSearchFiltersActions)
  .flatMap((actions) => [
    actions.SET_FILTERS_FROM_PARAMS,
    actions.SET_FILTER_FOR_FIELD,
    actions.RESET_FILTERS,
  ]);

const { ENDED: _reachesReducers, ...sessionCommands } = SessionActions;

const vocabularies = [
  ContactActionType,
  LeadActions,
  TrackingActions,
  SearchSagaActions,
  CategoryRefineAction,
  LocationRefineAction,
  SortOptionActions,
  ChatActions,
  sessionCommands,
].flatMap((vocabulary) => Object.values<string>(vocabulary));

const singleCommands = [
  LocationServiceActions.UPDATE_LOCATION,
  MessagingActions.REGISTER_UNREGISTER_DEVICE,
  InAppReviewsActions.ASK_FOR_REVIEW_AD_VIEW,
  DraftAdActions.RETRY_PHOTO_UPLOAD,
  DraftAdActions.PERSIST_DRAFT_AD,
  DraftAdActions.EDIT_AD,
  DraftAdActions.SUBMIT_AD,
  OrdersActions.HANDLE_PAYMENT_SUCCESS,
  AgencyAgentsActions.CHANGE_AGENT,
  AgencyAgentsActions.REMOVE_AGENT,
  AgencyAgentsActions.INVITE_AGENT,
  ProToolLeadsActions.CONTACT,
  ProToolLeadsActions.NAVIGATE_TO_AD,
  AdProductCreditCostsActions.CONSUME,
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
