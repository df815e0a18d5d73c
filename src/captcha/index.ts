export { Captcha } from "./Captcha";
export { CaptchaService, captchaService } from "./service";
