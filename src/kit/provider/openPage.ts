import { createContext, useContext } from "react";

export const OpenPageContext = createContext(true);

/** No only on the page of a tab that is kept but not in sight. */
export const useIsOnOpenPage = (): boolean => useContext(OpenPageContext);
