export { guardControls, PHONE_PAGES } from "./guard.ts";
export { isControl } from "./isControl.ts";
export { consoleRoutes } from "./routes.ts";
