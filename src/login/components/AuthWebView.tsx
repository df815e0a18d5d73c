import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAuthRedirectURL } from "src/api/settings";
import { addTestID, Keycloak } from "src/core";
import { Spinner, useTheme } from "src/kit";
import { goBack, type MainRoutes, type ParamsOf } from "src/navigation";
import { createLoginURL } from "src/session";
import { ProviderPage } from "src/webview";
import { useFailWebLogin, useLoginWithAuthorizationCode } from "../hooks";

/** What the identity server puts behind the "#" of the redirect address. */
export function readWebLoginAnswer(address: string): { code?: string; error?: string; state?: string } {
  const [, fragment = ""] = address.split("#");
  return Object.fromEntries(new URLSearchParams(fragment));
}

/** Logs in on the identity server's own pages, which lead on to the provider. */
export function AuthWebView({
  identityProvider,
  state,
  codeChallenge,
}: ParamsOf<typeof MainRoutes.WEBVIEW_LOGIN>) {
  const theme = useTheme();
  const redirectURI = useAuthRedirectURL(identityProvider);
  const handOver = useLoginWithAuthorizationCode();
  const fail = useFailWebLogin();
  const [isHandedOver, setHandedOver] = useState(false);
  const isEnd = (address: string) => {
    const { code, error } = readWebLoginAnswer(address);
    return address.startsWith(redirectURI) && Boolean(code || error);
  };
  const finish = (address: string | null) => {
    const answer = readWebLoginAnswer(address ?? "");
    if (address === null || answer.error === "access_denied") {
      goBack();
    } else if (answer.code && answer.state === state) {
      handOver(answer.code, identityProvider);
      setHandedOver(true);
    } else {
      fail(answer.error ?? "invalid_state", identityProvider);
    }
  };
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
    <ProviderPage
      uri={createLoginURL(Keycloak, { redirectURI, idpHint: identityProvider, state, codeChallenge })}
      isEnd={isEnd}
      onEnd={finish}
    />
  );
}

const styles = StyleSheet.create({ loading: { flex: 1, alignItems: "center", justifyContent: "center" } });
