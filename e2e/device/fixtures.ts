import { mkdtemp, rm } from "node:fs/promises";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { test as base } from "@playwright/test";
import { serveBuild } from "sandbox/page";
import { build, type UserConfig } from "vite";

const root = join(import.meta.dirname, "..", "..");

/** Pages of the site the app belongs to, for its web view. */
const sitePages: Record<string, string> = {
  "/site/one": '<h1>One</h1><a href="/site/two">Two</a> <a href="/site/blocked">Blocked</a>',
  "/site/two": '<h1>Two</h1><button onclick="ReactNativeWebView.postMessage(`paid`)">Pay</button>',
  "/site/blocked": "<h1>Blocked</h1>",
};

/** The app's own pages are left out. */
function servePageOnly({ build: { rolldownOptions } = {} }: UserConfig): void {
  if (rolldownOptions) {
    rolldownOptions.input = join(import.meta.dirname, "page", "index.html");
  }
}

/** A page that holds nothing but the device services, as `window.services`. */
export const test = base.extend<object, { servicesPage: string }>({
  servicesPage: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of fixtures from this pattern.
    async ({}, use) => {
      const folder = await mkdtemp(join(tmpdir(), "services-page-"));
      await build({
        configFile: join(root, "vite.config.ts"),
        root: join(import.meta.dirname, "page"),
        publicDir: join(root, "public"),
        logLevel: "error",
        build: { outDir: folder, emptyOutDir: true },
        plugins: [{ name: "services-page", config: servePageOnly }],
      });
      const serve = serveBuild(folder);
      const server = createServer(async (request, response) => {
        const sitePage = sitePages[request.url ?? ""];
        if (sitePage) {
          response.writeHead(200, { "content-type": "text/html" }).end(sitePage);
        } else if (!(await serve(request, response))) {
          response.writeHead(404).end();
        }
      });
      await new Promise<void>((resolve) => server.listen(0, "localhost", resolve));
      await use(`http://localhost:${(server.address() as AddressInfo).port}`);
      server.closeAllConnections();
      server.close();
      await rm(folder, { recursive: true });
    },
    { scope: "worker" },
  ],
  baseURL: async ({ servicesPage }, use) => use(servicesPage),
});

export { expect } from "@playwright/test";
