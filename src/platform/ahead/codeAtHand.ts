/** A browser brings the app's code through the network, and goes on meanwhile. */
export const isCodeAtHand = false;
