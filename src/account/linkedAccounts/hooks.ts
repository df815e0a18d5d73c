import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useEnableLinkSocialAccount } from "src/api/remoteConfig";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { SocialIdentityProvider } from "src/domain";
import { useNavigateToLinkSocialAccount, useNavigateToUnlinkAccountWipeDataModal } from "src/navigation";
import { providerWindow } from "src/platform/webSignIn";
import { useUserProfile } from "src/session";
import { postLinkIdentityProvider, unlinkIdentityProvider } from "./actions";
import type { LinkableProvider } from "./types";

export function usePostLinkIdentityProvider(provider: LinkableProvider): () => void {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch(postLinkIdentityProvider(provider)), [dispatch, provider]);
}

export function useUnlinkIdentityProvider(): (
  provider: LinkableProvider,
  shouldRemoveAssociatedData: boolean,
) => void {
  const dispatch = useDispatch();
  return useCallback(
    (provider, shouldRemove) => void dispatch(unlinkIdentityProvider(provider, shouldRemove)),
    [dispatch],
  );
}

export interface SocialAccount {
  provider: LinkableProvider;
  title: string;
  description: string;
  connected: boolean;
  /** Disconnects a connected account, and connects another one while the marketplace allows it. */
  onPress: () => void;
}

export function useSocialAccounts(): SocialAccount[] {
  const brandName = useBrandName();
  const linked = useUserProfile()?.identityProviders;
  const canLink = useEnableLinkSocialAccount();
  const link = useNavigateToLinkSocialAccount();
  const unlink = useNavigateToUnlinkAccountWipeDataModal();
  const describe = (provider: LinkableProvider, title: string, description: string): SocialAccount => {
    const connected = linked?.includes(provider) ?? false;
    const onPress = () => {
      if (connected) {
        unlink(provider);
      } else if (canLink) {
        providerWindow?.prepare();
        link(provider);
      }
    };
    return { provider, title, description, connected, onPress };
  };
  return [
    describe(
      SocialIdentityProvider.FACEBOOK,
      _("Facebook"),
      _("Sign in with Facebook and discover your trusted connections to buyers."),
    ),
    describe(
      SocialIdentityProvider.GOOGLE,
      _("Google"),
      _("Connect your {brandName} account to your Google account for simplicity and ease.", { brandName }),
    ),
  ];
}
