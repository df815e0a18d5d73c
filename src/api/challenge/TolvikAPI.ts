import { Resource, TOLVIK_API } from "src/core";
import { type CallOptions, ResourceAPI } from "../http";

/** The client of the anti-abuse challenge service. */
export class TolvikAPI extends ResourceAPI {
  override getBaseURL(): string {
    return TOLVIK_API.url;
  }

  override getTimeout(): number {
    return TOLVIK_API.timeout;
  }

  getRequestOptions(language: string = this.options.language): CallOptions {
    return { headers: { "Cache-Control": "no-cache", "Accept-Language": language } };
  }

  async resource(key: string): Promise<string | null> {
    return key === Resource.TOLVIK_CHALLENGE ? this.challenge() : null;
  }

  async createResource(): Promise<null> {
    return null;
  }

  /** The page whose script is the challenge. */
  challenge(): Promise<string> {
    return this.getHtml("/.tolvik/challenge/js/generate/html", this.getRequestOptions());
  }

  validateChallenge(solution: unknown, secret: string): Promise<string> {
    return this.validate("/.tolvik/challenge/js/validate", solution, { "X-TK-CO": secret });
  }

  validateCaptcha(token: string): Promise<string> {
    return this.validate("/.tolvik/challenge/captcha/validate", { token });
  }

  private validate(path: string, body: unknown, headers: Record<string, string> = {}): Promise<string> {
    return this.postJSON(path, body, {
      headers: { ...this.getRequestOptions().headers, ...headers, Accept: "text/plain" },
    });
  }
}
