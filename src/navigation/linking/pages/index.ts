export { CommonPageRoutes } from "./commonPageRoutes";
export { selectPageRoutes } from "./pageRoutes";
export { createPageStateCreator, pageStateMapping } from "./pageStates";
