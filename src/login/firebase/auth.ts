import { useEffect, useState } from "react";
import { Keycloak } from "src/core";
import { getFirebaseToken } from "src/session/client";
import { FirebaseService, type FirebaseUser, type IdTokenResult } from "./service";

abstract class FirebaseAuthBase {
  protected userID: string | null = null;
  readonly #service = new FirebaseService();

  protected abstract getTokenFromProvider(accessToken: string): Promise<string>;

  /** Ends when the user of the last run is known. */
  restore(): Promise<void> {
    return this.#service.restore();
  }

  async signIn(accessToken: string): Promise<FirebaseUser> {
    return this.#service.signInWithCustomToken(await this.getTokenFromProvider(accessToken));
  }

  async signOut(): Promise<void> {
    this.userID = null;
    await this.#service.signOut();
  }

  getUser(): FirebaseUser | null {
    return this.#service.currentUser;
  }

  isLoggedIn(): boolean {
    return this.getUser() !== null;
  }

  getIdTokenResult(forceRefresh = false): Promise<IdTokenResult | null> {
    return this.#service.getIdTokenResult(forceRefresh);
  }

  getRefreshedAccessToken(): Promise<IdTokenResult | null> {
    return this.getIdTokenResult(true);
  }

  getAccessToken(): Promise<IdTokenResult | null> {
    return this.getIdTokenResult();
  }

  onAuthStateChanged(listener: (user: FirebaseUser | null) => void): () => void {
    return this.#service.onAuthStateChanged(listener);
  }
}

class SessionFirebaseAuth extends FirebaseAuthBase {
  protected getTokenFromProvider(accessToken: string): Promise<string> {
    return getFirebaseToken(Keycloak, accessToken);
  }

  /** The external identifier of the person that Firebase knows. */
  async getUserID(): Promise<string | null> {
    if (!this.userID && this.isLoggedIn()) {
      const result = await this.getIdTokenResult();
      this.userID = (result?.claims.external_id as string | undefined) ?? null;
    }
    return this.userID;
  }

  /** The identity session that Firebase was signed in for. */
  getSessionID(): string | null {
    return this.getUser()?.uid ?? null;
  }
}

export const FirebaseAuth = new SessionFirebaseAuth();

export function useIsFirebaseLoggedIn(): boolean {
  const [isLoggedIn, setIsLoggedIn] = useState(() => FirebaseAuth.isLoggedIn());
  useEffect(() => FirebaseAuth.onAuthStateChanged((user) => setIsLoggedIn(user !== null)), []);
  return isLoggedIn;
}
