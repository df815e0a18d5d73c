/** Keeps the screen from going dark, which would lock the phone and end its sounds and recordings. */
export interface KeepAwake {
  /** The answered function gives it back. A device that refuses goes dark as usual. */
  hold(): () => void;
}
