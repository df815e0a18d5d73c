export { switchRoutes } from "./routes.ts";
export {
  createSwitches,
  type SetRule,
  type SwitchAction,
  type Switches,
  type SwitchRule,
} from "./switches.ts";
