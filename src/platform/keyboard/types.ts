export type SoftInputMode = "adjustPan" | "adjustResize";

/** Distances from the top of the window. */
export interface FocusedInput {
  top: number;
  bottom: number;
  /** Null while no keyboard is on the screen. */
  keyboardTop: number | null;
}

export interface KeyboardService {
  /** `height` is that of the keyboard's final frame. */
  onShow(listener: (event: { height: number }) => void): () => void;
  onHide(listener: () => void): () => void;
  dismiss(): void;
  /** Where the input that has the focus stands; null when none has it. */
  measureFocusedInput(): Promise<FocusedInput | null>;
  /** Whether a typed letter ends an animated scroll on its way, as it does in browsers. */
  typingStopsScrolling: boolean;
  /** Android only: whether the window pans or shrinks when the keyboard opens. */
  setSoftInputMode(mode: SoftInputMode): void;
}
