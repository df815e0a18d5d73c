import type { LinkableProvider } from "./types";

export const UserSagaActions = {
  UNLINK_IDENTITY_PROVIDER: "USER_SAGA/UNLINK_IDENTITY_PROVIDER",
  POST_LINK_IDENTITY_PROVIDER: "USER_SAGA/POST_LINK_IDENTITY_PROVIDER",
} as const;

/** The site's linking pages have come to their end, whether they linked anything or not. */
export const postLinkIdentityProvider = (provider: LinkableProvider) => ({
  type: UserSagaActions.POST_LINK_IDENTITY_PROVIDER,
  provider,
});

export const unlinkIdentityProvider = (provider: LinkableProvider, shouldRemoveAssociatedData: boolean) => ({
  type: UserSagaActions.UNLINK_IDENTITY_PROVIDER,
  provider,
  shouldRemoveAssociatedData,
});
