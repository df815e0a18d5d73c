export type { Demand } from "./demand.ts";
export { challengeRoutes } from "./routes.ts";
