import { createHash } from "node:crypto";
import type { Plugin } from "vite";

const INLINE_SCRIPT = /<script>([\s\S]*?)<\/script>/g;

const hash = (text: string) => `'sha256-${createHash("sha256").update(text).digest("base64")}'`;

/** No script but the app's own runs in its page. Pictures, services and framed pages may lie anywhere. */
function createPolicy(html: string): string {
  const inline = [...html.matchAll(INLINE_SCRIPT)].map(([, text = ""]) => hash(text));
  return [
    "default-src 'self'",
    ["script-src 'self'", ...inline].join(" "),
    "worker-src 'self' blob:",
    "style-src 'self' 'unsafe-inline'",
    "font-src 'self' data:",
    ...["img", "media", "connect"].map((kind) => `${kind}-src * data: blob:`),
    "frame-src *",
    "object-src 'none'",
    "base-uri 'none'",
  ].join("; ");
}

/** Each page brings its own policy, as that has to name the page's inline scripts. Comes after all who add to the page. */
export function contentPolicy(): Plugin {
  return {
    name: "content-policy",
    apply: "build",
    transformIndexHtml: {
      order: "post",
      handler: (html) => [
        {
          tag: "meta",
          attrs: { "http-equiv": "Content-Security-Policy", content: createPolicy(html) },
          injectTo: "head-prepend",
        },
      ],
    },
  };
}
