export const serviceOrigin: string | null = process.env.EXPO_PUBLIC_ORIGIN ?? "http://localhost:4600";
