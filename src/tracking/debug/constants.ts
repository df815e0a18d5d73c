import { ENVIRONMENT } from "src/core";

const CLOSED_ENVIRONMENTS: readonly string[] = ["staging", "production"];

export const ALLOW_ANALYTICS_DEBUG =
  ENVIRONMENT.enableAnalyticsDebug && !CLOSED_ENVIRONMENTS.includes(ENVIRONMENT.name);
