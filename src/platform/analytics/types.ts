/** Counts what people do in the app. */
export interface Analytics {
  logEvent(name: string, parameters: Readonly<Record<string, string>>): void;
  setUserID(id: string | null): void;
  setUserProperty(name: string, value: string | null): void;
  /** While it is off, events are dropped. */
  setCollectionEnabled(isEnabled: boolean): Promise<void>;
  /** Milliseconds in the background after which a new session begins. */
  setSessionTimeout(milliseconds: number): Promise<void>;
  /** The name under which the service knows this installation. */
  getAppInstanceID(): Promise<string | null>;
}
