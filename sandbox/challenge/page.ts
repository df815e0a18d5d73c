import { randomInt, randomUUID } from "node:crypto";
import type { PageMode } from "./demand.ts";

const MODULUS = 2_147_483_647;
const MULTIPLIER = 48_271;

/** The work that the page must do: a number that is only had by counting through all rounds. */
function work(seed: number, rounds: number): string {
  let value = seed;
  for (let round = 0; round < rounds; round++) {
    value = (value * MULTIPLIER) % MODULUS;
  }
  return String(value);
}

interface ChallengePage {
  secret: string;
  solution: string;
  html: string;
}

const SCRIPTS: Record<PageMode, string> = {
  silent: "",
  error: `send(JSON.stringify({ error: "The challenge could not run" }));`,
  unreadable: `send("{challenge");`,
  solve: `
    let value = seed;
    for (let round = 0; round < rounds; round++) value = (value * ${MULTIPLIER}) % ${MODULUS};
    send(JSON.stringify({ challengeSolution: String(value), secret }));`,
};

export function createChallengePage(mode: PageMode): ChallengePage {
  const seed = randomInt(1, MODULUS);
  const rounds = randomInt(50_000, 100_000);
  const secret = randomUUID();
  const html = `<!doctype html>
<html lang="en">
<head><meta charset="utf-8"><title>Checking your connection</title></head>
<body>
<script>
  const send = (text) =>
    window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : window.parent.postMessage(text, "*");
  const seed = ${seed}, rounds = ${rounds}, secret = "${secret}";
  ${SCRIPTS[mode]}
</script>
</body>
</html>`;
  return { secret, solution: work(seed, rounds), html };
}
