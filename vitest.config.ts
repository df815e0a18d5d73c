import { defineConfig, mergeConfig } from "vitest/config";
import app, { extensions } from "./vite.config.ts";

export default mergeConfig(
  app,
  defineConfig({
    test: {
      include: ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts", "scripts/**/*.test.ts"],
      environment: "node",
      testTimeout: 30_000,
      setupFiles: ["src/platform/testing.ts"],
      // These are CommonJS inside and ask for react-native, which Node cannot read; bundled, they get the browser's.
      deps: {
        optimizer: {
          ssr: {
            enabled: true,
            rolldownOptions: { resolve: { extensions, alias: { "react-native": "react-native-web" } } },
            include: [
              "@shopify/flash-list",
              "react-native-safe-area-context",
              "react-native-gesture-handler",
              "react-native-screens",
            ],
          },
        },
      },
      server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/, /@shopify/] } },
    },
  }),
);
