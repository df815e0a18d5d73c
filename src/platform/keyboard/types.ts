export type SoftInputMode = "adjustPan" | "adjustResize";

export interface KeyboardService {
  /** `height` is that of the keyboard's final frame. */
  onShow(listener: (event: { height: number }) => void): () => void;
  onHide(listener: () => void): () => void;
  dismiss(): void;
  /** Android only: whether the window pans or shrinks when the keyboard opens. */
  setSoftInputMode(mode: SoftInputMode): void;
}
