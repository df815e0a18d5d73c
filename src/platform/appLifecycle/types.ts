export type AppStateValue = "active" | "background" | "inactive" | "unknown";

export interface AppLifecycle {
  currentState(): AppStateValue;
  onStateChange(listener: (state: AppStateValue) => void): () => void;
  /** Whether the person attends to the app: it is in front, and no other window or system panel has the focus. */
  hasFocus(): boolean;
  onFocusChange(listener: (hasFocus: boolean) => void): () => void;
  /** Starts the app anew, as after a change of the writing direction. */
  restart(): void;
  /** Whether the boot splash shows by now what the loading screen ends in: the logo above three dots. */
  hasSplashDots(): boolean;
  /** The size of the boot splash's logo, as a part of that on the loading screen. */
  readonly splashLogoScale: number;
  /** Fades out or removes the boot splash. Repeats are harmless. */
  hideSplash(options?: { fade?: boolean }): void;
}
