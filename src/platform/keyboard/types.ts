/** Distances from the top of the window. */
export interface FocusedInput {
  top: number;
  bottom: number;
  /** Null while no keyboard is on the screen. */
  keyboardTop: number | null;
}

/** The keyboard lies over the window's end; what stands there has to move by itself. */
export interface KeyboardService {
  /** `height` is how much of the window the keyboard covers once it has arrived. */
  onShow(listener: (event: { height: number }) => void): () => void;
  onHide(listener: () => void): () => void;
  /** How much of the window the keyboard covers now, or will once it has arrived. */
  getHeight(): number;
  dismiss(): void;
  /** Where the input that has the focus stands; null when none has it. */
  measureFocusedInput(): Promise<FocusedInput | null>;
  /** Whether a typed letter ends an animated scroll on its way, as it does in browsers. */
  typingStopsScrolling: boolean;
}
