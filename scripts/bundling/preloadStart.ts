import type { HtmlTagDescriptor, Plugin, Rolldown } from "vite";

type Chunks = readonly Rolldown.OutputChunk[];

const APP = "/src/app/App.tsx";

/** The file of a module, and all files that it needs. */
function findFiles(chunks: Chunks, module: string): string[] {
  const own = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.endsWith(module)));
  if (!own) {
    throw new Error(`${module} has no script of its own, so the page cannot preload it`);
  }
  const files = new Set([own.fileName]);
  for (const file of files) {
    chunks.find(({ fileName }) => fileName === file)?.imports.forEach((needed) => void files.add(needed));
  }
  // What others need runs first.
  return [...files].reverse();
}

const preload = (file: string) => `<link rel="modulepreload" crossorigin href="/${file}">`;

const styleSheet = (file: string): HtmlTagDescriptor => ({
  tag: "link",
  attrs: { rel: "stylesheet", crossorigin: true, href: `/${file}` },
  injectTo: "head",
});

/** Guesses the language, and that who has been here before is signed in. After a wrong guess the app fetches the rest. */
function preloadLikely(find: (module: string) => string[]): HtmlTagDescriptor {
  const list = (module: string) => JSON.stringify(find(module));
  const children = `
    for (const file of [
      ...(document.documentElement.lang === "ar" ? ${list("/compiled/ar.js")} : ${list("/compiled/en.js")}),
      ...(localStorage.length > 0 ? ${list("/ExploreScreen.tsx")} : ${list("/LoginScreen.tsx")}),
    ]) {
      document.head.append(Object.assign(document.createElement("link"), { rel: "modulepreload", crossOrigin: "", href: "/" + file }));
    }`;
  return { tag: "script", children, injectTo: "head" };
}

/** The page names all files that the app starts with, so that they come at once and not one after the other. */
export function preloadStart(): Plugin {
  return {
    name: "preload-start",
    transformIndexHtml: {
      order: "post",
      handler(html, { path, bundle }) {
        if (path !== "/index.html" || !bundle) {
          return [];
        }
        const chunks = Object.values(bundle).filter((output) => output.type === "chunk");
        // The page of the device tests is built with the same settings, but holds no app.
        if (!chunks.some(({ moduleIds }) => moduleIds.some((id) => id.endsWith(APP)))) {
          return [];
        }
        const root = findFiles(chunks, APP);
        const styles = chunks
          .filter(({ fileName }) => root.includes(fileName))
          .flatMap(({ viteMetadata }) => [...(viteMetadata?.importedCss ?? [])]);
        return {
          // The page's own script opens the browser's storage, which takes a while: the files are asked for before it.
          html: html.replace("<style>", `${root.map(preload).join("")}$&`),
          tags: [
            preloadLikely((module) => findFiles(chunks, module).filter((file) => !root.includes(file))),
            ...styles.map(styleSheet),
          ],
        };
      },
    },
  };
}
