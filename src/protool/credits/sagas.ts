import {
  type CreateResourceAction,
  createKordaCreationResourceSaga,
  createKordaFetchResourceSaga,
  type FetchResourceAction,
  loadResource,
  ResourceFetchReason,
  selectIsResourceCreationInErrorState,
} from "src/api";
import { _, contained, Resource, select, watchLatest, watchLeading } from "src/core";
import { type Agent, type CreditInfo, transformCreditInfo } from "src/domain";
import { Toast } from "src/generic/toast";
import { withResourceLoadingModal } from "src/modals";
import {
  MainRoutes,
  navigateBackToAgentDetails,
  navigationDispatch,
  removeRouteFromStack,
} from "src/navigation";
import { selectIsCreditBasedUser, selectIsUserProAdmin, selectUserExternalID } from "src/session";
import { put, type SagaGenerator, spawn } from "typed-redux-saga";
import { updateAgent } from "../agents/actions";
import { creditsLeftTo } from "../agents/selectors";
import { settleWithoutAgency, waitForAgency } from "../userAgencies";
import { CreditInfoActions } from "./actions";
import { creditsLeftIn, NO_CREDITS, selectIsBalanceKnown } from "./selectors";
import type { CreditAssignment } from "./types";

const { CREDIT_INFO } = Resource;
const { BACKGROUND_REFRESH } = ResourceFetchReason;
const READING_TIME = 10_000;

const baseFetchCreditInfo = createKordaFetchResourceSaga(CREDIT_INFO, CreditInfoActions, {
  transformer: transformCreditInfo,
  answersWhenOvertaken: true,
});

const assignCredits = createKordaCreationResourceSaga(CREDIT_INFO, CreditInfoActions);

/** An admin sees the agency's balance, anybody else their own. */
function* fetchCreditInfo({ reason }: Pick<FetchResourceAction, "reason">): SagaGenerator<CreditInfo | null> {
  const agency = yield* waitForAgency();
  const userExternalID = yield* select(selectUserExternalID);
  if (!userExternalID) {
    return null;
  }
  if (!agency) {
    yield* settleWithoutAgency(CREDIT_INFO, NO_CREDITS);
    return null;
  }
  const isAdmin = yield* select(selectIsUserProAdmin);
  const params = {
    agencyExternalID: agency.externalID,
    ...(isAdmin ? {} : { agentExternalID: userExternalID }),
  };
  return yield* baseFetchCreditInfo(loadResource(CREDIT_INFO, reason, params));
}

/** For every screen that shows the balance: others change it too. */
export function* loadBalance(): SagaGenerator<void> {
  if (yield* select(selectIsCreditBasedUser)) {
    yield* put(loadResource(CREDIT_INFO, BACKGROUND_REFRESH));
  }
}

/** Coming back to a screen loads only a balance that could not be loaded before. */
export const balanceLoader = {
  worker: loadBalance,
  options: { runOnBackAction: () => select((state) => !selectIsBalanceKnown(state)) },
};

function* announceAssignment({ name }: Agent, difference: number): SagaGenerator<void> {
  // The page beneath may read the balance again at the same time, so the store's may still be the old one.
  const balance = yield* fetchCreditInfo({ reason: BACKGROUND_REFRESH });
  const availableCredits = balance ? creditsLeftIn(balance) : 0;
  const positiveDiff = Math.abs(difference);
  Toast.show({
    type: "success",
    text1:
      difference < 0
        ? _("{positiveDiff} credits removed from {0}", { positiveDiff, 0: name })
        : _("{positiveDiff} credits added to {0}", { positiveDiff, 0: name }),
    text2: availableCredits
      ? _("Agency available credits: {availableCredits}", { availableCredits })
      : undefined,
    visibilityTime: READING_TIME,
  });
}

function* updateCreditInfo(action: CreateResourceAction<CreditAssignment>): SagaGenerator<void> {
  const { agent, credit } = action.data;
  yield* withResourceLoadingModal(() => assignCredits(action));
  if (yield* select(selectIsResourceCreationInErrorState(CREDIT_INFO))) {
    navigationDispatch(removeRouteFromStack(MainRoutes.PROTOOL_UPDATE_CREDITS));
    Toast.show({ type: "error", text2: _("There was a problem assigning credits") });
    return;
  }
  const difference = credit - creditsLeftTo(agent);
  const updated = { ...agent, totalCredits: agent.totalCredits + difference };
  navigationDispatch(navigateBackToAgentDetails(updated));
  yield* put(updateAgent(updated));
  // The agent may have spent some since the list was read.
  yield* put(
    loadResource(Resource.AGENCY_AGENTS, BACKGROUND_REFRESH, { agencyExternalID: agent.agency.externalID }),
  );
  yield* spawn(contained(announceAssignment), agent, difference);
}

export function* creditInfoSagas(): SagaGenerator<void> {
  yield* watchLatest(CreditInfoActions.FETCH, fetchCreditInfo);
  yield* watchLeading(CreditInfoActions.CREATE, updateCreditInfo);
}
