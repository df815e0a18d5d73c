export interface FacebookLoginService {
  logIn(permissions: readonly string[]): Promise<{ isCancelled: boolean; error?: unknown }>;
  /** Of the last login in this run. */
  getCurrentAccessToken(): { accessToken: string } | null;
  logOut(): void;
}
