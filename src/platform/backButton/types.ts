export interface BackButton {
  /** The listener that was added last is asked first; answering true consumes the press. */
  onPress(listener: () => boolean): () => void;
}
