import { AppError, AppErrorName, outlastLeavingInSaga } from "src/core";
import { call, type SagaGenerator } from "typed-redux-saga";
import type { KordaAPI } from "../korda";
import { API } from "./constants";
import { selectAPI } from "./selectAPI";

/** Asks where a photo may go and sends it there. Answers its address without the signature. */
export function sendPhoto(
  path: string,
  fetchSignedURL: (api: KordaAPI) => Promise<string | undefined>,
  acl?: string,
): SagaGenerator<string> {
  return outlastLeavingInSaga(function* () {
    const api = yield* selectAPI(API.KORDA);
    const signedURL = yield* call(fetchSignedURL, api);
    if (!signedURL) {
      throw new AppError("Cannot fetch presigned URL", { name: AppErrorName.REQUEST });
    }
    yield* call([api, api.uploadPhoto], path, signedURL, acl);
    return decodeURIComponent(signedURL).replace(/\?.*/s, "");
  });
}
