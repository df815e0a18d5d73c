import { MainTabRoutes, ProtoolRoutes } from "./constants";

const tabNames: ReadonlySet<string> = new Set(Object.values(MainTabRoutes));

export const isTabRoute = (name: string): boolean => tabNames.has(name);

const protoolNames: ReadonlySet<string> = new Set(Object.values(ProtoolRoutes));

export const isProtoolRoute = (name: string): boolean => protoolNames.has(name);
