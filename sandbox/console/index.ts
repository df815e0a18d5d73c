export { isControl } from "./isControl.ts";
export { consoleRoutes } from "./routes.ts";
