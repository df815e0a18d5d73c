export type SoftInputMode = "adjustPan" | "adjustResize";

/** Distances from the top of the window. */
export interface FocusedInput {
  top: number;
  bottom: number;
  keyboardTop: number;
}

export interface KeyboardService {
  /** `height` is that of the keyboard's final frame. */
  onShow(listener: (event: { height: number }) => void): () => void;
  onHide(listener: () => void): () => void;
  dismiss(): void;
  /** Where the input that has the focus stands while the keyboard is open; null otherwise. */
  measureFocusedInput(): Promise<FocusedInput | null>;
  /** Android only: whether the window pans or shrinks when the keyboard opens. */
  setSoftInputMode(mode: SoftInputMode): void;
}
