import { FACEBOOK_CONFIG, GoogleSignIn, HUAWEI_ACCOUNT } from "src/core";
import { createFacebookLogin } from "src/platform/facebookLogin";
import { createGoogleSignIn } from "src/platform/googleSignIn";
import { createHuaweiAccount } from "src/platform/huaweiAccount";

export const google = createGoogleSignIn(GoogleSignIn);
export const facebook = createFacebookLogin({ ...FACEBOOK_CONFIG, clientID: FACEBOOK_CONFIG.appID });
export const huaweiAccount = createHuaweiAccount({ ...HUAWEI_ACCOUNT, clientID: HUAWEI_ACCOUNT.appID });
