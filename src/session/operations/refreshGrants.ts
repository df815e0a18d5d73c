import { withTabLock } from "src/platform/tabs";
import { refreshGrant } from "../client";
import { readLatestTokens, replaceTokens } from "../storedTokens";
import { isUsableJWT } from "../tokens";
import type { KeycloakConfig, TokenResponse } from "../types";

const grants = new Map<string, Promise<TokenResponse>>();

/** Where refresh tokens work once, a second tab that still knew the old one would end the session for both. */
const renewForAllTabs = (config: KeycloakConfig, refreshToken: string): Promise<TokenResponse> =>
  withTabLock("session", async () => {
    const latest = await readLatestTokens(refreshToken);
    if (latest && isUsableJWT(config.clock, latest.accessToken)) {
      return latest;
    }
    const answer = await refreshGrant(config, latest?.refreshToken ?? refreshToken);
    await replaceTokens(latest?.refreshToken ?? refreshToken, answer);
    return answer;
  });

function startGrant(config: KeycloakConfig, refreshToken: string): Promise<TokenResponse> {
  const grant = renewForAllTabs(config, refreshToken);
  grants.set(refreshToken, grant);
  grant.catch(() => forgetRefreshGrant(refreshToken));
  return grant;
}

/**
 * Asks for new tokens once for each refresh token, whoever wants them: a server that rotates refresh tokens refuses
 * the second request, and the session would end.
 */
export async function shareRefreshGrant(
  config: KeycloakConfig,
  refreshToken: string,
): Promise<TokenResponse> {
  const earlier = grants.get(refreshToken);
  if (!earlier) {
    return startGrant(config, refreshToken);
  }
  const answer = await earlier;
  // Left behind by a cancelled operation: too old to use, but it names the refresh token that holds now.
  return isUsableJWT(config.clock, answer.accessToken) ? answer : startGrant(config, answer.refreshToken);
}

/** To be called once the new tokens are stored. */
export function forgetRefreshGrant(refreshToken: string): void {
  grants.delete(refreshToken);
}
