export { ChallengeGate, type ChallengeScheme, type Demand } from "./demand.ts";
export { challengeRoutes } from "./routes.ts";
