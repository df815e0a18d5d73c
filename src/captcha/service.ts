import { buffers, channel } from "redux-saga";
import { selectRequireCaptcha } from "src/api";
import { AppError, AppErrorName, ErrorTracker, select } from "src/core";
import { call, type SagaGenerator, take } from "typed-redux-saga";

export const CaptchaMessageType = { SUCCESS: 0, FAILED: 1 } as const;

type CaptchaMessage =
  { type: typeof CaptchaMessageType.SUCCESS; token: string } | { type: typeof CaptchaMessageType.FAILED };

export interface CaptchaWidgetHandle {
  open(): void;
}

/** Lets a saga demand a captcha before a protected request. */
export class CaptchaService {
  /** Keeps an answer that comes while nobody waits for the next request. */
  static readonly messagesChannel = channel<CaptchaMessage>(buffers.expanding(1));

  readonly captchaRef: { current: CaptchaWidgetHandle | null } = { current: null };

  static onSuccess(token: string): void {
    CaptchaService.messagesChannel.put(
      token ? { type: CaptchaMessageType.SUCCESS, token } : { type: CaptchaMessageType.FAILED },
    );
  }

  static onError(error: unknown): void {
    CaptchaService.messagesChannel.put({ type: CaptchaMessageType.FAILED });
    ErrorTracker.captureMessage(`Captcha failed with: ${error}`);
  }

  captchaComponentProps() {
    return { ref: this.captchaRef, onVerify: CaptchaService.onSuccess, onError: CaptchaService.onError };
  }

  open(): void {
    if (!this.captchaRef.current) {
      throw new AppError("Captcha cannot be open cause the component was never initialized", {
        name: AppErrorName.CAPTCHA_COMPONENT_NOT_INITIALIZED,
      });
    }
    this.captchaRef.current.open();
  }

  /** Yields the token, or nothing when no captcha is required. */
  *request(): SagaGenerator<string | undefined> {
    if (!(yield* select(selectRequireCaptcha))) {
      return undefined;
    }
    yield* call([this, this.open]);
    const message = yield* take(CaptchaService.messagesChannel);
    if (message.type === CaptchaMessageType.SUCCESS) {
      return message.token;
    }
    throw new AppError("Captcha check failed", { name: AppErrorName.CAPTCHA_FAILED });
  }
}

export const captchaService = new CaptchaService();
