import { MainTabRoutes } from "./constants";

const tabNames: ReadonlySet<string> = new Set(Object.values(MainTabRoutes));

export const isTabRoute = (name: string): boolean => tabNames.has(name);
