import { ALSO_CONNECTING, withChatGuardHOC } from "src/chat/client";
import { useBlockUserAction } from "src/chat/hooks";
import { _ } from "src/core";
import {
  useKeptForm,
  useReportUserReasonFormField,
  useReportUserReasonFormFieldChoices,
} from "src/generic/forms";
import { ReportFormModal, type ReportValues } from "src/generic/reportForm";
import { placeOfReport } from "src/generic/reportForm/constants";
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

function ReportUserForm({ onSent }: { onSent?: () => void }) {
  const { userExternalID, trackingParams } = useRouteParams(ModalRoutes.REPORT_USER_FORM);
  const navigation = useNavigation();
  const { form } = useKeptForm<ReportValues>(placeOfReport(userExternalID), { reason: "", comment: "" });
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
    onSent?.();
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

/** Offers to block the contact; it never unblocks. */
function useShowBlockUserAlert(contactXID: string): () => void {
  const { isBlocked, updateBlockingInfo } = useBlockUserAction(contactXID);
  return () => {
    if (!isBlocked) {
      updateBlockingInfo();
    }
  };
}

function ReportAndBlockUserForm() {
  const { userExternalID } = useRouteParams(ModalRoutes.REPORT_USER_FORM);
  return <ReportUserForm onSent={useShowBlockUserAlert(userExternalID)} />;
}

// A short loss of the chat's connection must not empty the form.
export default withChatGuardHOC(ReportAndBlockUserForm, () => <ReportUserForm />, ALSO_CONNECTING);
