export interface FacebookLoginService {
  logIn(permissions: readonly string[]): Promise<{ isCancelled: boolean; error?: unknown }>;
  /** The token of the last login in this run. */
  getCurrentAccessToken(): { accessToken: string } | null;
  logOut(): void;
}
