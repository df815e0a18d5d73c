/** The routes whose screens are not built yet. */
export const pendingScreens = new Set<string>();
