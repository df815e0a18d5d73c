export { displayAdRoutes } from "./routes.ts";
