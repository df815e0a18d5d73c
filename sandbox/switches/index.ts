export { switchRoutes } from "./routes.ts";
export { createSwitches, type Switches } from "./switches.ts";
