import { createKordaCreationResourceSaga, resetResource } from "src/api";
import { _, AppError, Resource, select, watchLatest } from "src/core";
import { placeOfReport } from "src/generic/reportForm/constants";
import { showFailedOutcome, Toast } from "src/generic/toast";
import { keepUnsent, selectUserExternalID } from "src/session";
import { put, type SagaGenerator } from "typed-redux-saga";
import { ReportAdActions } from "../actions";

const createAdReportSaga = createKordaCreationResourceSaga(Resource.REPORT_AD, ReportAdActions);

function describeRefusal(error: unknown): string {
  const body = error instanceof AppError ? error.extra().httpResponseBody : undefined;
  switch (Array.isArray(body) ? body[0] : undefined) {
    case "Ad already reported":
      return _("You have already reported the ad.");
    case "Too many reports today":
      return _("Too many reports today");
    default:
      return _("There was a problem sending report.");
  }
}

function* sendReport(action: Parameters<typeof createAdReportSaga>[0]): SagaGenerator<void> {
  const writer = yield* select(selectUserExternalID);
  const outcome = yield* createAdReportSaga(action);
  if (outcome.status === "done") {
    Toast.show({ type: "success", text2: _("You have successfully reported the ad.") });
  } else {
    const { issue: reason, description: comment } = action.data.reportAdTemplate;
    keepUnsent(writer, placeOfReport(action.data.adID), { reason, comment });
    showFailedOutcome(outcome, describeRefusal(outcome.error));
  }
  yield* put(resetResource(Resource.REPORT_AD));
}

export function* reportAdSaga(): SagaGenerator<void> {
  yield* watchLatest(ReportAdActions.CREATE, sendReport);
}
