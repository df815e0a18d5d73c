import { _, BRANDING, KORDA_API } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { system } from "src/platform/system";
import { ProviderPage } from "src/webview";
import { usePostLinkIdentityProvider } from "../linkedAccounts";

/** The site links the account, and ends on its profile page or on "not found". */
export default function LinkSocialAccountScreen() {
  const { provider } = useRouteParams(MainRoutes.LINK_SOCIAL_ACCOUNT);
  const finish = usePostLinkIdentityProvider(provider);
  const returnURL = `${BRANDING.canonicalUrl}/editProfile/info`;
  return (
    <Screen header={<BackHeader title={_("Link social account")} />}>
      <ProviderPage
        uri={`${KORDA_API.url}/linkIdentityProvider/${provider}?externalRedirectPath=${returnURL}`}
        isEnd={(url) => url.startsWith(returnURL) || url.startsWith(`${BRANDING.canonicalUrl}/notfound`)}
        onEnd={finish}
        title={_("Link social account")}
        sharedCookiesEnabled
        incognito={system.isIOS}
      />
    </Screen>
  );
}
