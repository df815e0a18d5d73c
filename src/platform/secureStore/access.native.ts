import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY } from "expo-secure-store";

/** Also readable while the phone is locked: a push may start the app then. */
export const OPEN = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
