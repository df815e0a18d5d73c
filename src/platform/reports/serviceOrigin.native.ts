import { DEFAULT_ORIGIN } from "../release";

export const serviceOrigin: string | null = process.env.EXPO_PUBLIC_ORIGIN ?? DEFAULT_ORIGIN;
