import { createContext, useContext } from "react";

export interface Headroom {
  /** Has the form scroll until so much is seen above the focused input. Holds until the input loses the focus. */
  ask(height: number): void;
  /** How much is seen there: less than was asked for when the screen is too small. */
  granted: number | null;
}

export const HeadroomContext = createContext<Headroom | null>(null);

/** For an input that opens something above itself. Null outside a `KeyboardAwareScrollView`. */
export const useHeadroom = (): Headroom | null => useContext(HeadroomContext);
