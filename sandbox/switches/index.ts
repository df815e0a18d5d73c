export { applySwitches, switchRoutes } from "./routes.ts";
export { type SetRule, type SwitchAction, type SwitchRule, Switches } from "./switches.ts";
