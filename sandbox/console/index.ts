export { guardControls, PHONE_PAGES } from "./guard.ts";
export { consoleRoutes } from "./routes.ts";
