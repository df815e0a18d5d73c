import { existsSync, readFileSync, statSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { brotliCompressSync, constants } from "node:zlib";

/** Answers the app's own page and its files; true when it did. */
export type PageHandler = (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;

const TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".gif": "image/gif",
  ".webp": "image/webp",
  ".woff2": "font/woff2",
  ".ttf": "font/ttf",
  ".wasm": "application/wasm",
};
const COMPRESSED = new Set([".html", ".js", ".css", ".json", ".svg"]);

interface Answer {
  /** The app may be built anew while it is served. */
  builtAt: number;
  type: string;
  plain: Buffer;
  brotli: Buffer | null;
}

/** The build has compressed its scripts already, better than there is time for now. */
const compress = (path: string, plain: Buffer): Buffer =>
  existsSync(`${path}.br`)
    ? readFileSync(`${path}.br`)
    : brotliCompressSync(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } });

function readAnswer(path: string, builtAt: number): Answer {
  const ending = extname(path);
  const plain = readFileSync(path);
  const brotli = COMPRESSED.has(ending) ? compress(path, plain) : null;
  return { builtAt, type: TYPES[ending] ?? "application/octet-stream", plain, brotli };
}

const PAGES: Record<string, string> = { "/": "index.html", "/showcase": "showcase.html" };

/** An address that is malformed, or that the file system refuses, names no file. */
function findFile(folder: string, address: string) {
  try {
    const { pathname } = new URL(address, "http://localhost");
    const name = PAGES[pathname] ?? normalize(decodeURIComponent(pathname)).replace(/^[/\\]+/, "");
    const path = join(folder, name);
    const file = path.startsWith(folder) ? statSync(path, { throwIfNoEntry: false }) : undefined;
    return file?.isFile() ? { name, path, file } : null;
  } catch {
    return null;
  }
}

/** As docs/deploying.md asks of every host. Files under /assets carry their content's hash in the name. */
const headersFor = (name: string) => ({
  "cache-control": name.startsWith("assets/") ? "public, max-age=31536000, immutable" : "no-cache",
  "content-security-policy": "frame-ancestors 'self'",
  "referrer-policy": "strict-origin-when-cross-origin",
  "x-content-type-options": "nosniff",
});

/** Serves a finished browser build. */
export function serveBuild(folder: string): PageHandler {
  const answers = new Map<string, Answer>();

  return async (request, response) => {
    const found = findFile(folder, request.url ?? "/");
    if (!found || (request.method !== "GET" && request.method !== "HEAD")) {
      return false;
    }
    const { name, path, file } = found;
    const known = answers.get(path);
    const answer = known?.builtAt === file.mtimeMs ? known : readAnswer(path, file.mtimeMs);
    answers.set(path, answer);
    const compressed = /\bbr\b/.test(String(request.headers["accept-encoding"])) ? answer.brotli : null;
    response.writeHead(200, {
      "content-type": answer.type,
      ...headersFor(name),
      ...(compressed ? { "content-encoding": "br", vary: "accept-encoding" } : {}),
    });
    response.end(request.method === "HEAD" ? undefined : (compressed ?? answer.plain));
    return true;
  };
}
