interface HuaweiSignInParameters {
  accountAuthParams: string;
  authRequestOption: readonly string[];
  authScopeList: readonly string[];
}

/** Signing in with a HUAWEI ID. Failures carry the account service's `code`. */
export interface HuaweiAccountService {
  signIn(parameters: HuaweiSignInParameters): Promise<{ authorizationCode: string }>;
}
