import { transformAsync } from "@babel/core";
import type { Plugin } from "vite";

/** Functions that run in animation frames are marked by a Babel plugin of the animation library. */
export function worklets(): Plugin {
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
