import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: reportUserReducer, actions: ReportUserActions } = createResourceReducer(
  Resource.REPORT_USER,
);
