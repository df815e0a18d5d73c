import type { Plugin } from "vite";

const WHOLE_TOOLKIT = /var (\w+) = require\("react-native"\);/;

const narrowToolkit = (code: string) =>
  code.replace(WHOLE_TOOLKIT, (_statement, toolkit: string) => {
    const used = new Set(
      [...code.matchAll(new RegExp(`\\b${toolkit}\\.(\\w+)`, "g"))].map(([, name]) => name),
    );
    const members = [...used].map(
      (name) => `${name}: require("react-native-web/dist/exports/${name}").default`,
    );
    return `var ${toolkit} = { ${members.join(", ")} };`;
  });

const ANIMATIONS_FOR_GESTURES = `
  import { createAnimatedComponent, setGestureState, useEvent, useSharedValue } from "react-native-reanimated";
  export const Reanimated = { default: { createAnimatedComponent }, setGestureState, useEvent, useSharedValue };
`;

/**
 * The list library requires the whole toolkit and the gesture library the whole animation library, of which nothing could
 * then be left out. This asks for what they use.
 */
export function narrowRequires(): Plugin {
  return {
    name: "narrow-requires",
    apply: "build",
    transform: {
      filter: { id: /@shopify\/flash-list\/|react-native-gesture-handler\/.*\/reanimatedWrapper\.js$/ },
      handler: (code, id) => (id.includes("flash-list") ? narrowToolkit(code) : ANIMATIONS_FOR_GESTURES),
    },
  };
}
