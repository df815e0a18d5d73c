export * from "./actions";
export { LinkSocialAccountsSection } from "./components/LinkSocialAccountsSection";
export { ProfileOptionalInformation } from "./components/ProfileOptionalInformation";
export { usePostLinkIdentityProvider, useUnlinkIdentityProvider } from "./hooks";
export { userSagaRoot } from "./sagas";
