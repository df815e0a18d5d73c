import { useCallback, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAuthRedirectURL } from "src/api/settings";
import { addTestID, Keycloak } from "src/core";
import type { SocialIdentityProvider } from "src/domain";
import { Spinner, useTheme } from "src/kit";
import { createLoginURL } from "src/session";
import { WebView } from "src/webview";
import { useLoginWithAuthorizationCode } from "../hooks";

/** The code that the identity server puts behind the "#" of the redirect address. */
export function extractAuthorizationCodeFromURL(url: string): string | null {
  const [, fragment = ""] = url.split("#");
  return new URLSearchParams(fragment).get("code") || null;
}

/** Logs in on the identity server's own pages, which lead on to the provider. */
export function AuthWebView({ identityProvider }: { identityProvider?: SocialIdentityProvider }) {
  const theme = useTheme();
  const redirectURI = useAuthRedirectURL(identityProvider);
  const handOver = useLoginWithAuthorizationCode();
  // Phones report one address several times.
  const isDone = useRef(false);
  const [isHandedOver, setHandedOver] = useState(false);
  const watch = useCallback(
    (url: string) => {
      const code = !isDone.current && url.startsWith(redirectURI) && extractAuthorizationCodeFromURL(url);
      if (code) {
        isDone.current = true;
        handOver(code, identityProvider ?? "");
        setHandedOver(true);
      }
      return false;
    },
    [redirectURI, handOver, identityProvider],
  );
  if (isHandedOver) {
    return (
      <View
        {...addTestID("loadingContainer")}
        style={[styles.loading, { backgroundColor: theme["background-basic-color-1"] }]}
      >
        <Spinner />
      </View>
    );
  }
  return (
    <WebView
      source={{ uri: createLoginURL(Keycloak, { redirectURI, idpHint: identityProvider }) }}
      ignoreDefaultInterceptor
      interceptors={[watch]}
    />
  );
}

const styles = StyleSheet.create({ loading: { flex: 1, alignItems: "center", justifyContent: "center" } });
