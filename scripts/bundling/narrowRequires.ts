import type { Plugin } from "vite";

const ANIMATIONS_FOR_GESTURES = `
  import { createAnimatedComponent, setGestureState, useEvent, useSharedValue } from "react-native-reanimated";
  export const Reanimated = { default: { createAnimatedComponent }, setGestureState, useEvent, useSharedValue };
`;

/**
 * The gesture library requires the whole animation library, of which nothing could then be left out. This asks for what
 * it uses.
 */
export function narrowRequires(): Plugin {
  return {
    name: "narrow-requires",
    apply: "build",
    transform: {
      filter: { id: /react-native-gesture-handler\/.*\/reanimatedWrapper\.js$/ },
      handler: () => ANIMATIONS_FOR_GESTURES,
    },
  };
}
