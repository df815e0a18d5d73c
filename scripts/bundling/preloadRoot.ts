import type { Plugin } from "vite";

/** The page names all scripts that the app starts with, so that they come at once and not one after the other. */
export function preloadRoot(): Plugin {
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
