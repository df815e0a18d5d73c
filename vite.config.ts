import { transformAsync } from "@babel/core";
import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin } from "vite";

/** Functions that run in animation frames are marked by a Babel plugin of the animation library. */
function worklets(): Plugin {
  const mentionsWorklets = /["'](react-native-reanimated|react-native-worklets)["']|["']worklet["']/;
  return {
    name: "worklets",
    enforce: "pre",
    async transform(code, id) {
      const file = id.split("?")[0] ?? id;
      if (!/\.[jt]sx?$/.test(file) || file.includes("/node_modules/") || !mentionsWorklets.test(code)) {
        return null;
      }
      const result = await transformAsync(code, {
        filename: file,
        babelrc: false,
        configFile: false,
        sourceMaps: true,
        parserOpts: { plugins: ["typescript", "jsx"] },
        plugins: ["react-native-worklets/plugin"],
      });
      return result?.code ? { code: result.code, map: result.map } : null;
    },
  };
}

export const extensions = [
  ".web.tsx",
  ".web.ts",
  ".web.jsx",
  ".web.js",
  ".tsx",
  ".ts",
  ".jsx",
  ".mjs",
  ".js",
  ".json",
];

/**
 * Modules that do nothing by being loaded: they are left out where nothing of them is used, so that the first screen waits
 * for no other screen's code. Most packages say so themselves.
 */
const onlyForTheirExports =
  /^(?!.*node_modules).*\/src\/.*\.tsx?$|node_modules\/(@react-navigation|@shopify|@?redux-saga|semver|react-native-(gesture-handler|screens|svg))\//;

const dev = process.env.NODE_ENV !== "production";
export default defineConfig({
  plugins: [worklets(), react()],
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: "react-native-web" },
      { find: /^src\//, replacement: `${import.meta.dirname}/src/` },
      { find: /^sandbox\//, replacement: `${import.meta.dirname}/sandbox/` },
    ],
    extensions,
  },
  // The development server bundles packages on its own.
  optimizeDeps: { rolldownOptions: { resolve: { extensions } } },
  envPrefix: "EXPO_PUBLIC_",
  define: {
    __DEV__: JSON.stringify(dev),
    global: "globalThis",
    "process.env.NODE_ENV": JSON.stringify(dev ? "development" : "production"),
    "process.env.EXPO_OS": JSON.stringify("web"),
  },
  build: {
    rolldownOptions: {
      input: ["index.html", "showcase.html"],
      treeshake: { moduleSideEffects: [{ test: onlyForTheirExports, sideEffects: false }] },
    },
    outDir: "build/web",
    target: "es2022",
    // Small pictures would otherwise be part of the script that the first screen waits for.
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1500,
  },
});
