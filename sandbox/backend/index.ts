export { backendRoutes } from "./routes.ts";
