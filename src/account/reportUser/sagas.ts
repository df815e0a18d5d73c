import { createKordaCreationResourceSaga, resetResource } from "src/api";
import { _, Resource, watchLatest } from "src/core";
import { Toast } from "src/generic/toast";
import { put, type SagaGenerator } from "typed-redux-saga";
import { ReportUserActions } from "./reducer";

const createUserReportSaga = createKordaCreationResourceSaga(Resource.REPORT_USER, ReportUserActions);

function* forgetReport(): SagaGenerator<void> {
  yield* put(resetResource(Resource.REPORT_USER));
}

function* showFailure(): SagaGenerator<void> {
  Toast.show({ type: "error", text2: _("There was a problem sending report.") });
  yield* forgetReport();
}

export function* reportUserSaga(): SagaGenerator<void> {
  yield* watchLatest(ReportUserActions.CREATE, createUserReportSaga);
  yield* watchLatest(ReportUserActions.INSERT, forgetReport);
  yield* watchLatest(ReportUserActions.SET_CREATION_ERROR, showFailure);
}
