import { getRandomValues } from "expo-crypto";

/** The script engine of phones has no random source, which identifiers need. */
Object.assign(globalThis, { crypto: { getRandomValues } });
