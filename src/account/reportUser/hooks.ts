import { useCallback } from "react";
import { useCreateResource } from "src/api";
import { Resource } from "src/core";
import type { ReportValues } from "src/generic/reportForm";

export function useSubmitReport(): (reportUserTemplate: ReportValues, userExternalID: string) => void {
  const create = useCreateResource(Resource.REPORT_USER);
  return useCallback(
    (reportUserTemplate, userExternalID) => create({ reportUserTemplate, userExternalID }),
    [create],
  );
}
