import { type ChildProcess, spawn } from "node:child_process";
import { mkdtempSync } from "node:fs";
import { rm } from "node:fs/promises";
import type { ServerResponse } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { PageHandler } from "../../sandbox/page.ts";
import { findChromium } from "../lib/chromium.mjs";
import { slowDown } from "./slowPhone.ts";

export interface Start {
  /** The page that is started. */
  path: string;
  /** What is only there on the awaited screen. */
  selector: string;
  /** What an earlier run left on the phone. */
  storage?: Record<string, string>;
  /** On a slow phone and line. */
  isSlow?: boolean;
}

interface Drawn {
  /** Milliseconds from the request of the page to its first screen. */
  time: number;
  /** Bytes of script that came before it, as they were sent. */
  scripts: number;
}

/** Browsers keep compiled scripts from their second use on. */
const STARTS = 3;

/** What a browser keeps of the pages that it has seen. */
const CACHES = ["Cache", "Code Cache"];

const PATIENCE = 60_000;

/** One browser in a hundred stays on the first page that it opens, and is started again. */
const TIME_TO_LEAVE = 15_000;
const TRIES = 3;

const PREPARE = "/bench/prepare";
const REST = "/bench/rest";

const granted = JSON.stringify({ permissions: { notifications: "granted" } });

const goTo = (path: string, wait: number) => `setTimeout(() => location.replace("${path}"), ${wait});`;

const prepare = ({ storage = {}, path }: Start) => `
  sessionStorage.setItem("device/settings", ${JSON.stringify(granted)});
  Object.entries(${JSON.stringify(storage)}).forEach(([key, value]) => localStorage.setItem(key, value));
  ${goTo(path, 200)}`;

/** Added to the measured page: it looks in each frame, and its message to itself arrives right after that frame. */
const report = ({ selector }: Start) => `
  const { port1: drawn, port2: frame } = new MessageChannel();
  drawn.onmessage = () => {
    const time = performance.now();
    const scripts = performance.getEntriesByType("resource")
      .filter(({ name, startTime }) => name.endsWith(".js") && startTime < time)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    setTimeout(() => location.replace("${REST}?" + JSON.stringify({ time, scripts })), 500);
  };
  const look = () =>
    document.querySelector(${JSON.stringify(selector)}) ? frame.postMessage(null) : requestAnimationFrame(look);
  requestAnimationFrame(look);`;

function sendPage(response: ServerResponse, script: string): true {
  response.writeHead(200, { "content-type": "text/html" });
  response.end(`<!doctype html><script>{${script}}</script>`);
  return true;
}

/** Lets the page through as it is, but for the script in its head. */
function addToHead(response: ServerResponse, script: string): ServerResponse {
  const end = response.end.bind(response) as (page: string) => ServerResponse;
  response.end = ((page: Buffer) =>
    end(String(page).replace("<head>", `<head><script>{${script}}</script>`))) as ServerResponse["end"];
  return response;
}

function launch(folder: string, { isSlow }: Start, address: string): ChildProcess {
  return spawn(
    findChromium() ?? "chromium",
    [
      "--headless=new",
      ...(process.getuid?.() === 0 ? ["--no-sandbox"] : []),
      ...["--disable-gpu", "--disable-quic", "--disable-background-networking", "--disable-component-update"],
      ...["--disable-sync", "--no-first-run", "--lang=en-US", "--window-size=390,844"],
      // Pages of the browser's address bar, which load beside the measured one.
      "--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup",
      `--user-data-dir=${folder}`,
      ...(isSlow ? ["--remote-debugging-port=0", "about:blank"] : [address]),
    ],
    { stdio: "ignore" },
  );
}

/**
 * Times how long the app takes to start in a browser that nobody watches: the tools that drive one from outside take a third
 * of the page's time, mostly to note what asked for each request. So the page itself says when it stands.
 */
export function createStartClock(servePage: PageHandler) {
  let current: Start | null = null;
  let wanted = 0;
  let hasLeft = false;
  let drawn: Drawn[] = [];
  let finish = () => {};

  const answer: PageHandler = async (request, response) => {
    const start = current;
    if (!start) {
      return servePage(request, response);
    }
    const [path, found = ""] = decodeURIComponent(request.url ?? "").split("?");
    switch (path) {
      case PREPARE:
        return sendPage(response, prepare(start));
      case REST:
        drawn.push(JSON.parse(found));
        if (drawn.length === wanted) {
          finish();
        }
        return sendPage(response, drawn.length < wanted ? goTo(start.path, 200) : "");
      case start.path:
        hasLeft = true;
        request.headers["accept-encoding"] = "identity";
        return servePage(request, addToHead(response, report(start)));
      default:
        return servePage(request, response);
    }
  };

  async function startIn(
    folder: string,
    times: number,
    origin: string,
    start: Start,
    tries = TRIES,
  ): Promise<Drawn[]> {
    current = start;
    wanted = times;
    hasLeft = false;
    drawn = [];
    const finished = new Promise<void>((resolve, reject) => {
      finish = resolve;
      setTimeout(() => hasLeft || tries === 1 || resolve(), TIME_TO_LEAVE).unref();
      setTimeout(() => reject(new Error(`${start.selector} was not drawn`)), PATIENCE).unref();
    });
    const browser = launch(folder, start, origin + PREPARE);
    const closed = new Promise((resolve) => browser.once("exit", resolve));
    try {
      if (start.isSlow) {
        await slowDown(folder, origin + PREPARE);
      }
      await finished;
    } finally {
      browser.kill();
      await closed;
      current = null;
    }
    return drawn.length === wanted ? drawn : startIn(folder, times, origin, start, tries - 1);
  }

  /** Answers the first start of a browser that has seen no page yet, and one for which everything is kept there. */
  async function timeStarts(origin: string, start: Start): Promise<{ first: Drawn; second: Drawn }> {
    const folder = mkdtempSync(join(tmpdir(), "bench-browser-"));
    // Its helper processes end a moment after the browser.
    const remove = (path: string) =>
      rm(path, { recursive: true, force: true, maxRetries: 20, retryDelay: 100 });
    try {
      const { storage, ...later } = start;
      if (storage) {
        // An earlier run has moved the tokens into the secure store.
        await startIn(folder, 1, origin, { ...start, isSlow: false });
        await Promise.all(CACHES.map((name) => remove(join(folder, "Default", name))));
      }
      const [first, , second] = await startIn(folder, STARTS, origin, later);
      return { first, second } as { first: Drawn; second: Drawn };
    } finally {
      await remove(folder);
    }
  }

  return { answer, timeStarts };
}

export type StartClock = ReturnType<typeof createStartClock>;
