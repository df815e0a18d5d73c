import { _, BRANDING, KORDA_API } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { system } from "src/platform/system";
import { type LinkInterceptor, WebView } from "src/webview";
import { usePostLinkIdentityProvider } from "../linkedAccounts";

/** The site links the account, and ends on its profile page or on "not found". */
export default function LinkSocialAccountScreen() {
  const { provider } = useRouteParams(MainRoutes.LINK_SOCIAL_ACCOUNT);
  const finish = usePostLinkIdentityProvider(provider);
  const returnURL = `${BRANDING.canonicalUrl}/editProfile/info`;
  const watchForEnd: LinkInterceptor = (url) => {
    if (url.startsWith(returnURL) || url.startsWith(`${BRANDING.canonicalUrl}/notfound`)) {
      finish();
    }
    return false;
  };
  return (
    <Screen header={<BackHeader title={_("Link social account")} />}>
      <WebView
        source={{
          uri: `${KORDA_API.url}/linkIdentityProvider/${provider}?externalRedirectPath=${returnURL}`,
        }}
        title={_("Link social account")}
        sharedCookiesEnabled
        incognito={system.isIOS}
        ignoreDefaultInterceptor
        interceptors={[watchForEnd]}
      />
    </Screen>
  );
}
