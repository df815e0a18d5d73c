import type { Resource } from "src/core";
import type { ReportValues } from "src/generic/reportForm";
import type { ModalRoutes } from "src/navigation/constants";
import type { EventParameters } from "src/tracking/types";

declare module "src/navigation/types" {
  interface Routes {
    [ModalRoutes.REPORT_USER_FORM]: { userExternalID: string; trackingParams?: EventParameters };
  }
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.REPORT_USER]: {
      data: null;
      creation: { reportUserTemplate: ReportValues; userExternalID: string };
    };
  }
}
