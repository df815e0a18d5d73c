import Constants from "expo-constants";
import { system } from "../system";

type BySystem = Partial<Record<typeof system.os, boolean>>;

const extra: { hasMapsKey?: BySystem; hasServicesFile?: BySystem } = Constants.expoConfig?.extra ?? {};

/** Which of Google's keys the native project was generated with; see app.config.ts. */
export const hasMapsKey = extra.hasMapsKey?.[system.os] === true;
export const hasServicesFile = extra.hasServicesFile?.[system.os] === true;
