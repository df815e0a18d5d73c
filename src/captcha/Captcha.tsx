import { useCaptchaSiteKey, useCaptchaType, useRequireCaptcha } from "src/api";
import { CaptchaType } from "src/domain";
import { CaptchaWidget } from "./CaptchaWidget";
import { captchaService } from "./service";

export const getCaptchaSizeByType = (type: string) =>
  type === CaptchaType.CHECKBOX ? "normal" : "invisible";

/** The widget behind the captcha service, where the remote configuration asks for one. Mounted once. */
export function Captcha() {
  const isRequired = useRequireCaptcha();
  const siteKey = useCaptchaSiteKey();
  const type = useCaptchaType();
  return isRequired && siteKey && type ? (
    <CaptchaWidget
      {...captchaService.captchaComponentProps()}
      siteKey={siteKey}
      size={getCaptchaSizeByType(type)}
    />
  ) : null;
}
