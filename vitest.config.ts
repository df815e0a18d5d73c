import { defineConfig, mergeConfig } from "vitest/config";
import app, { extensions } from "./vite.config.ts";

export default mergeConfig(
  app,
  defineConfig({
    test: {
      include: ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts", "scripts/**/*.test.ts"],
      environment: "node",
      testTimeout: 60_000,
      hookTimeout: 60_000,
      // Node's stand-in for XMLHttpRequest throws this when the chat ends a poll, as it does once a slow machine made it poll.
      onUnhandledError: ({ message }) => !message.includes("(reading 'reusedSocket')"),
      // Tests on the real store load the whole app; translating it anew each time would take longer than they do.
      experimental: { fsModuleCache: true },
      setupFiles: ["src/platform/testing.ts", "src/app/testing/setup.ts"],
      // These are CommonJS inside and ask for react-native, which Node cannot read; bundled, they get the browser's.
      deps: {
        optimizer: {
          ssr: {
            enabled: true,
            rolldownOptions: { resolve: { extensions, alias: { "react-native": "react-native-web" } } },
            include: [
              "react-native-safe-area-context",
              "react-native-gesture-handler",
              "react-native-screens",
            ],
          },
        },
      },
      server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/] } },
    },
  }),
);
