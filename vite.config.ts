import { transformAsync } from "@babel/core";
import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin } from "vite";
import { checkRelease } from "./scripts/release/settings.ts";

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

/** The page names all scripts that the app starts with, so that they come at once and not one after the other. */
function preloadRoot(): Plugin {
  return {
    name: "preload-root",
    transformIndexHtml: {
      order: "post",
      handler(_html, { path, bundle = {} }) {
        const chunks = Object.values(bundle).filter((output) => output.type === "chunk");
        const root = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith("/src/app/App.tsx"));
        if (path !== "/index.html" || !root) {
          return [];
        }
        const files = new Set([root.fileName]);
        for (const file of files) {
          chunks
            .find(({ fileName }) => fileName === file)
            ?.imports.forEach((needed) => void files.add(needed));
        }
        return [...files].map((file) => ({
          tag: "link",
          attrs: { rel: "modulepreload", crossorigin: true, href: `/${file}` },
          injectTo: "head",
        }));
      },
    },
  };
}

/**
 * Modules that do nothing by being loaded: they are left out where nothing of them is used, so that the first screen waits
 * for no other screen's code. Most packages say so themselves.
 */
const onlyForTheirExports =
  /^(?!.*node_modules).*\/src\/(?!theme\/fonts).*\.tsx?$|node_modules\/(@react-navigation|@shopify|@?redux-saga|semver|react-native-(gesture-handler|screens|svg))\//;

const isRelease = checkRelease();
const dev = process.env.NODE_ENV !== "production";
export default defineConfig({
  plugins: [worklets(), react(), preloadRoot()],
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: "react-native-web" },
      { find: /^src\//, replacement: `${import.meta.dirname}/src/` },
      { find: /^sandbox\//, replacement: `${import.meta.dirname}/sandbox/` },
    ],
    extensions: isRelease ? [".release.ts", ...extensions] : extensions,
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
      input: isRelease ? ["index.html"] : ["index.html", "showcase.html"],
      treeshake: { moduleSideEffects: [{ test: onlyForTheirExports, sideEffects: false }] },
    },
    outDir: isRelease ? "build/release/web" : "build/web",
    target: "es2022",
    // Small pictures would otherwise be part of the script that the first screen waits for.
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1500,
  },
});
