/** A phone runs all of the app's code in one go, and sends nothing meanwhile. */
export const isCodeAtHand = true;
