import { SagaContextKeys } from "src/core";
import { call, getContext, put, type SagaGenerator } from "typed-redux-saga";
import { SessionActionKey } from "../constants";
import type { CaptchaService } from "../types";

/** Yields nothing when no captcha is required; fails when the captcha does. */
export function* getCaptchaIfRequired(): SagaGenerator<string | null | undefined> {
  const service = yield* getContext<CaptchaService>(SagaContextKeys.CAPTCHA_SERVICE);
  return yield* call([service, service.request]);
}

/** Asks for a captcha before the operation; when it fails, nothing is sent and the screens see why. */
export function withCaptcha<Request extends object, Result>(
  operation: (request: Request & { captcha?: string }) => SagaGenerator<Result>,
): (request: Request) => SagaGenerator<Result | null> {
  return function* (request) {
    try {
      const captcha = yield* getCaptchaIfRequired();
      return yield* operation(captcha ? { ...request, captcha } : { ...request });
    } catch (error) {
      yield* put({ type: SessionActionKey.SET_ERROR, error });
      return null;
    }
  };
}
