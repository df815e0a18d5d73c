import type { Plugin } from "vite";

const WHOLE_TOOLKIT = /var (\w+) = require\("react-native"\);/;

/** The list library requires the whole toolkit, of which nothing could then be left out. This asks for what it uses. */
export function narrowRequires(): Plugin {
  return {
    name: "narrow-requires",
    apply: "build",
    transform: {
      filter: { id: /@shopify\/flash-list\// },
      handler: (code) =>
        code.replace(WHOLE_TOOLKIT, (_statement, toolkit: string) => {
          const used = new Set(
            [...code.matchAll(new RegExp(`\\b${toolkit}\\.(\\w+)`, "g"))].map(([, name]) => name),
          );
          const members = [...used].map(
            (name) => `${name}: require("react-native-web/dist/exports/${name}").default`,
          );
          return `var ${toolkit} = { ${members.join(", ")} };`;
        }),
    },
  };
}
