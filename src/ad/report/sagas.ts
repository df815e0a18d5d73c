import { createKordaCreationResourceSaga, createResourceCreationErrorSelector, resetResource } from "src/api";
import { _, AppError, Resource, select, watchLatest } from "src/core";
import { Toast } from "src/generic/toast";
import { put, type SagaGenerator } from "typed-redux-saga";
import { ReportAdActions } from "../actions";

const createAdReportSaga = createKordaCreationResourceSaga(Resource.REPORT_AD, ReportAdActions);
const selectReportError = createResourceCreationErrorSelector(Resource.REPORT_AD);

function describeFailure(error: unknown): string {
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

function* tellSuccess(): SagaGenerator<void> {
  Toast.show({ type: "success", text2: _("You have successfully reported the ad.") });
  yield* put(resetResource(Resource.REPORT_AD));
}

function* tellFailure(): SagaGenerator<void> {
  Toast.show({ type: "error", text2: describeFailure(yield* select(selectReportError)) });
  yield* put(resetResource(Resource.REPORT_AD));
}

export function* reportAdSaga(): SagaGenerator<void> {
  yield* watchLatest(ReportAdActions.CREATE, createAdReportSaga);
  yield* watchLatest(ReportAdActions.INSERT, tellSuccess);
  yield* watchLatest(ReportAdActions.SET_CREATION_ERROR, tellFailure);
}
