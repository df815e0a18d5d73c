export { Boundaries, Boundary } from "./Boundary";
export {
  AppError,
  AppErrorName,
  isLostConnection,
  isNotFound,
  LoginAppError,
  LoginErrorCode,
  TolvikChallengeError,
} from "./errors";
export { ErrorTracker } from "./errorTracker";
export { createGenericMessageFromError, showGenericErrorAlert } from "./messages";
export type { Breadcrumb, ReportTags } from "./reporter";
