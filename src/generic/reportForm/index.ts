export { ReportFormModal, type ReportFormModalProps, type ReportValues } from "./ReportFormModal";
