import type { RunningSandbox } from "../../sandbox/server.ts";
import { findPerson, grantTokens } from "../../sandbox/testing.ts";
import { median, print } from "./print.ts";
import type { Start, StartClock } from "./startClock.ts";

const RUNS = 7;

export async function measureStart(sandbox: RunningSandbox, clock: StartClock): Promise<void> {
  const home: Start = {
    path: "/",
    selector: "[data-testid=feedSection]",
    storage: await grantTokens(sandbox, findPerson(sandbox, "seller")),
  };
  const empty: Start = { path: "/scripts/bench/empty.html", selector: "[role=heading]" };
  const starts = {
    empty,
    signedOut: { path: "/", selector: "[data-testid=loginButtonEmail]" },
    signedIn: home,
    slowEmpty: { ...empty, isSlow: true },
    slow: { ...home, isSlow: true },
  } satisfies Record<string, Start>;
  const names = Object.keys(starts) as (keyof typeof starts)[];

  const runs: Record<keyof typeof starts, Awaited<ReturnType<StartClock["timeStarts"]>>>[] = [];
  for (let run = 0; run <= RUNS; run += 1) {
    // They take turns, so that other work on the machine slows all of them alike.
    const times: Partial<(typeof runs)[number]> = {};
    for (const name of names) {
      times[name] = await clock.timeStarts(sandbox.origin, starts[name]);
    }
    runs.push(times as (typeof runs)[number]);
  }
  // In the first run the server compresses each file.
  runs.shift();

  const timeOf = (name: keyof typeof starts, which: "first" | "second") =>
    median(runs.map((run) => run[name][which].time));
  for (const [name, title] of [
    ["signedOut", "signed out"],
    ["signedIn", "signed in"],
  ] as const) {
    print(`First screen, ${title}`, timeOf(name, "first"), " ms", 700);
    print(`Second start, ${title}`, timeOf(name, "second"), " ms");
    print("  more than an empty page", timeOf(name, "second") - timeOf("empty", "second"), " ms", 200);
  }
  const scriptsOf = (name: keyof typeof starts, which: "first" | "second") =>
    median(runs.map((run) => run[name][which].scripts)) / 1024;
  print("Script before the first screen, compressed", scriptsOf("signedOut", "first"), " KB", 400);
  // At the first start the page expects a newcomer, and fetches the login's script besides.
  print("Script before the home tab's feed, compressed", scriptsOf("signedIn", "second"), " KB", 400);
  print("Home tab's feed on a slow phone and line", timeOf("slow", "first"), " ms");
  // A busy machine slows both alike, so their difference would grow with it.
  const share = timeOf("slow", "first") / timeOf("slowEmpty", "first");
  print("  as against an empty page", 100 * share, " %", 450);
}
