import { randomUUID } from "node:crypto";
import { LOAD_FONT_FACES, TYPEFACE } from "../fonts/index.ts";

/** Tokens that solved captchas were given, while they are young. */
export class CaptchaTokens {
  #issued = new Map<string, number>();
  static readonly lifeInMilliseconds = 120_000;

  issue(): string {
    const token = `P1_${randomUUID().replaceAll("-", "")}`;
    this.#issued.set(token, Date.now());
    return token;
  }

  /** A token may be shown more than once: resending a code repeats it. */
  isValid(token: unknown): boolean {
    const issuedAt = typeof token === "string" ? this.#issued.get(token) : undefined;
    return issuedAt !== undefined && Date.now() - issuedAt < CaptchaTokens.lifeInMilliseconds;
  }
}

/** The captcha provider's script: draws a box to tick and answers the page's callbacks. */
export const CAPTCHA_SCRIPT = `(() => {
  ${LOAD_FONT_FACES}
  const base = new URL(document.currentScript.src);
  const arabic = base.searchParams.get("hl") === "ar";
  const label = arabic ? "أنا إنسان" : "I am human";
  const closeLabel = arabic ? "إغلاق" : "Close";
  const fetchToken = async () => {
    const answer = await fetch(new URL("/sandbox/captcha/token", base), { method: "POST" });
    const { token, event } = await answer.json();
    return { token, event };
  };
  const callbackOf = (options, name) => {
    const callback = options[name];
    return typeof callback === "string" ? window[callback] : callback;
  };
  const solve = async (options) => {
    try {
      const { token, event } = await fetchToken();
      if (event) callbackOf(options, event)?.();
      else callbackOf(options, "callback")?.(token);
    } catch (error) {
      callbackOf(options, "error-callback")?.(String(error));
    }
  };
  const widgets = [];
  window.hcaptcha = {
    render(container, options) {
      const element = typeof container === "string" ? document.getElementById(container) : container;
      widgets.push(options);
      if (options.size === "invisible") return widgets.length - 1;
      const box = document.createElement("div");
      box.style.cssText = "display:flex;align-items:center;gap:12px;padding:16px;border:1px solid #c8ccd2;border-radius:8px;background:#fafbfc;color:#1f2933;font:16px ${TYPEFACE.replaceAll('"', "'")};width:280px;box-sizing:border-box";
      box.dir = arabic ? "rtl" : "ltr";
      const tick = document.createElement("input");
      tick.type = "checkbox";
      tick.id = "captcha-tick";
      tick.style.cssText = "width:28px;height:28px;margin:0";
      const text = document.createElement("label");
      text.htmlFor = tick.id;
      text.textContent = label;
      text.style.flex = "1";
      const close = document.createElement("button");
      close.type = "button";
      close.textContent = "×";
      close.setAttribute("aria-label", closeLabel);
      close.style.cssText = "width:44px;height:44px;border:0;background:none;font-size:24px;color:inherit";
      tick.addEventListener("change", () => { tick.disabled = true; solve(options); });
      close.addEventListener("click", () => callbackOf(options, "close-callback")?.());
      box.append(tick, text, close);
      element.append(box);
      return widgets.length - 1;
    },
    execute(id = 0) { return solve(widgets[id]); },
    reset() {},
  };
  const onload = base.searchParams.get("onload");
  if (onload) window[onload]?.();
})();
`;
