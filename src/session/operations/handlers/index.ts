export * from "./account";
export {
  resendCodeHandler,
  resolveAuthMethodHandler,
  sendCodeHandler,
  sendLinkHandler,
  userReservationByEmailHandler,
} from "./codes";
export * from "./email";
export { loginHandler } from "./login";
export * from "./phone";
export * from "./session";
