export {
  AppError,
  type AppErrorData,
  AppErrorName,
  LoginAppError,
  LoginErrorCode,
  TolvikChallengeError,
} from "./errors";
export { ErrorTracker } from "./errorTracker";
export { createGenericMessageFromError, showGenericErrorAlert } from "./messages";
export type { Breadcrumb, ReportEvent, ReportTags, ReportUser } from "./reporter";
