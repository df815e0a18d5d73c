import { _ } from "src/core";
import {
  useDefaultForm,
  useReportUserReasonFormField,
  useReportUserReasonFormFieldChoices,
} from "src/generic/forms";
import { ReportFormModal, type ReportValues } from "src/generic/reportForm";
import { useCallbackBeforeLeaveScreen } from "src/generic/screen";
import { ModalRoutes, useNavigation, useRouteParams } from "src/navigation";
import { createScreenTrackingEvent, EventName, PageSection, PageType, useTrackEvent } from "src/tracking";
import { useSubmitReport } from "../reportUser";

const reportEvent = createScreenTrackingEvent(
  PageType.SELLER_PROFILE,
  EventName.REPORT_ABUSE,
  PageSection.HEADER,
);
const closeEvent = createScreenTrackingEvent(
  PageType.SELLER_PROFILE,
  EventName.REPORT_CLOSE,
  PageSection.HEADER,
);

export default function ReportUserModal() {
  const { userExternalID, trackingParams } = useRouteParams(ModalRoutes.REPORT_USER_FORM);
  const navigation = useNavigation();
  const { form } = useDefaultForm<ReportValues>({ reason: "", comment: "" });
  const reasonField = useReportUserReasonFormField(form, "reason");
  const submitReport = useSubmitReport();
  const trackReport = useTrackEvent(reportEvent);
  const trackClose = useTrackEvent(closeEvent);
  useCallbackBeforeLeaveScreen({ callback: () => trackClose(trackingParams) });

  const send = (values: ReportValues) => {
    trackReport({ ...trackingParams, value: values.reason });
    submitReport(values, userExternalID);
    form.reset();
    navigation.goBack();
  };
  return (
    <ReportFormModal
      title={_("Report user")}
      form={form}
      reasonField={reasonField}
      choices={useReportUserReasonFormFieldChoices()}
      onSubmit={send}
    />
  );
}
