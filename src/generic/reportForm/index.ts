export { ReportFormModal, type ReportValues } from "./ReportFormModal";
