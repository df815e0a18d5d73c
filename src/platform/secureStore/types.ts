export interface Credentials {
  username: string;
  password: string;
}

export interface UserPresence {
  promptTitle: string;
}

/** Secrets by service name, encrypted at rest with a key that cannot be read out. */
export interface SecureStore {
  /** Whether the device can check who is there. Where it can't, a secret that asks for it is not kept. */
  readonly checksPresence: boolean;
  get(service: string, presence?: UserPresence): Promise<Credentials | null>;
  set(service: string, credentials: Credentials, presence?: UserPresence): Promise<void>;
  /** Answers whether there was an entry to remove. */
  reset(service: string): Promise<boolean>;
}

/** Rejection message when the person dismisses the presence prompt. */
export const PRESENCE_CANCELLED_MESSAGE = "code: 10, msg: Authentication cancelled";
