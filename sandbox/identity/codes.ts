import { randomInt, randomUUID } from "node:crypto";
import type { Switches } from "../switches/index.ts";
import { Refusal } from "./refusal.ts";
import { askingDevice } from "./textMessages.ts";

export type CodeChannel = "email" | "sms" | "call";
export type CodePurpose = "login" | "phone" | "additionalPhone" | "email";

export interface SentMessage {
  to: string;
  channel: CodeChannel;
  text: string;
  code: string;
  sentAt: string;
  /** The browser that asked for it; a text message appears there. */
  device?: string;
}

interface Challenge {
  token: string;
  purpose: CodePurpose;
  target: string;
  channel: CodeChannel;
  /** The account that asked; null before a login. */
  userExternalID: string | null;
  code: string;
  expiresAt: number;
  tries: number;
}

const DEFAULT_LIFE = 5 * 60;
const MAX_TRIES = 5;
const MAX_SENDS = 10;
const SENDS_WINDOW = 10 * 60 * 1000;

type NewChallenge = Pick<Challenge, "purpose" | "target" | "channel" | "userExternalID">;

/** One-time codes, from their sending to their use. */
export class Codes {
  readonly messages: SentMessage[] = [];
  readonly #challenges = new Map<string, Challenge>();
  readonly #switches: Switches;

  constructor(switches: Switches) {
    this.#switches = switches;
  }

  #life(): number {
    return Number(this.#switches.value("codeLife") ?? DEFAULT_LIFE);
  }

  #send(target: string, channel: CodeChannel): string {
    const since = Date.now() - SENDS_WINDOW;
    const sends = this.messages.filter(({ to, sentAt }) => to === target && Date.parse(sentAt) > since);
    if (sends.length >= MAX_SENDS) {
      throw new Refusal(429, "too_many_requests", "Too many codes were sent. Please wait.");
    }
    const code = String(randomInt(10_000)).padStart(4, "0");
    this.messages.unshift({
      to: target,
      channel,
      text: `${code} is your Vendoro code. Do not share it.`,
      code,
      sentAt: new Date().toISOString(),
      device: askingDevice.getStore(),
    });
    return code;
  }

  start(challenge: NewChallenge): { token: string; expires_in: number } {
    const code = this.#send(challenge.target, challenge.channel);
    const token = randomUUID();
    const expiresAt = Date.now() + this.#life() * 1000;
    this.#challenges.set(token, { ...challenge, token, code, expiresAt, tries: 0 });
    return { token, expires_in: this.#life() };
  }

  #find(token: string | undefined, purpose: CodePurpose, userExternalID: string | null): Challenge {
    if (!token) {
      throw new Refusal(400, "token_missing", "The code token is missing.");
    }
    const challenge = this.#challenges.get(token);
    if (challenge?.purpose !== purpose || challenge.userExternalID !== userExternalID) {
      throw new Refusal(400, "token_invalid", "The code token is not valid.");
    }
    if (Date.now() > challenge.expiresAt) {
      throw new Refusal(410, "code_expired", "The code has expired.");
    }
    return challenge;
  }

  /** A new code for the same token; the old one is spent. */
  resend(
    token: string | undefined,
    {
      purpose,
      userExternalID,
      channel,
    }: Omit<NewChallenge, "target" | "channel"> & { channel?: CodeChannel },
  ): void {
    const challenge = this.#find(token, purpose, userExternalID);
    challenge.channel = channel ?? challenge.channel;
    challenge.code = this.#send(challenge.target, challenge.channel);
    challenge.expiresAt = Date.now() + this.#life() * 1000;
  }

  /** Answers what the code was sent to. A right code works once. */
  verify(
    token: string | undefined,
    code: string | undefined,
    { purpose, userExternalID }: Pick<NewChallenge, "purpose" | "userExternalID">,
  ): string {
    const challenge = this.#find(token, purpose, userExternalID);
    if (!code) {
      throw new Refusal(400, "code_missing", "The code is missing.");
    }
    if (code !== challenge.code) {
      challenge.tries += 1;
      if (challenge.tries >= MAX_TRIES) {
        this.#challenges.delete(challenge.token);
      }
      throw new Refusal(400, "code_invalid", "The code is not correct.");
    }
    this.#challenges.delete(challenge.token);
    return challenge.target;
  }
}
