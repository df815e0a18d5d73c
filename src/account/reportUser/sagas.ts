import { createKordaCreationResourceSaga, resetResource } from "src/api";
import { _, Resource, select, watchLatest } from "src/core";
import { placeOfReport } from "src/generic/reportForm/constants";
import { showFailedOutcome } from "src/generic/toast";
import { announcer } from "src/platform/announcer";
import { keepUnsent, selectUserExternalID } from "src/session";
import { put, type SagaGenerator } from "typed-redux-saga";
import { ReportUserActions } from "./reducer";

const createUserReportSaga = createKordaCreationResourceSaga(Resource.REPORT_USER, ReportUserActions);

function* sendReport(action: Parameters<typeof createUserReportSaga>[0]): SagaGenerator<void> {
  const writer = yield* select(selectUserExternalID);
  const outcome = yield* createUserReportSaga(action);
  if (outcome.status === "done") {
    // On screen only the sheet closes, which a screen reader does not tell.
    announcer.announce(_("You have successfully reported the user."), { isOutcome: true });
  } else {
    keepUnsent(writer, placeOfReport(action.data.userExternalID), action.data.reportUserTemplate);
    showFailedOutcome(outcome, _("There was a problem sending report."));
  }
  yield* put(resetResource(Resource.REPORT_USER));
}

export function* reportUserSaga(): SagaGenerator<void> {
  yield* watchLatest(ReportUserActions.CREATE, sendReport);
}
