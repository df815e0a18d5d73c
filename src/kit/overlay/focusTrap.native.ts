/** Phones keep the focus in what is marked as modal. */
export const useFocusTrap = (): void => {};
