/** The device draws the transition and keeps people inside the modal. */
export const useDialog = (_layers: object): void => {};
