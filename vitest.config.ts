import { defineConfig, mergeConfig } from "vitest/config";
import app from "./vite.config.ts";

export default mergeConfig(
  app,
  defineConfig({
    test: {
      include: ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts", "scripts/**/*.test.ts"],
      environment: "node",
      testTimeout: 30_000,
      setupFiles: ["src/platform/testing.ts"],
      server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/, /@shopify/] } },
    },
  }),
);
