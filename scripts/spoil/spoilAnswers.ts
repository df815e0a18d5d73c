import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { chromium } from "@playwright/test";
import config from "../../playwright.config.ts";
import { serveBuild } from "../../sandbox/page.ts";
import { startSandbox } from "../../sandbox/server.ts";
import { beginsWith, type Change, listChanges, shapeOf } from "./changes.ts";
import { SCREENS } from "./screens.ts";
import { rowOf, type Sound, Trials } from "./trial.ts";

/*
 * Spoils what the services answer, one field at a time, and looks whether the screen loses more than the row or section
 * that the field belongs to.
 *
 *   npm run spoil                    every screen that lists something
 *   npm run spoil -- myAds chats     these screens
 *     --answers TEXT   spoils only answers to questions that hold this, such as /ads
 *     --share 0.1      tries this share of the changes   --workers 2      starts so many apps at once
 *     --pictures DIR   keeps a picture of each loss
 */

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    answers: { type: "string", default: "" },
    share: { type: "string", default: "1" },
    workers: { type: "string", default: "2" },
    pictures: { type: "string", default: "build/spoilt" },
  },
});
const share = Number(values.share);
const names = positionals.length > 0 ? positionals : Object.keys(SCREENS);

/** As many as fit into one start without a row being spoilt twice. */
const BATCH = 30;

function pack(sound: Sound, changes: readonly Change[]): Change[][] {
  const batches: { change: Change; row: ReturnType<typeof rowOf> }[][] = [];
  for (const change of changes) {
    const row = rowOf(sound, change);
    const isFree = (batch: (typeof batches)[number]) =>
      batch.length < BATCH &&
      batch.every(
        (other) =>
          other.change.answer !== change.answer ||
          !(beginsWith(other.row, row) || beginsWith(row, other.row)),
      );
    const batch = batches.find(isFree);
    if (batch) {
      batch.push({ change, row });
    } else {
      batches.push([{ change, row }]);
    }
  }
  return batches.map((batch) => batch.map(({ change }) => change));
}

/** An answer is tried on the first screen that asks for it, and on each that shows something new of it. */
const tracesOf = ({ shown }: Sound, question: string) => [
  question,
  ...shown.filter(({ answer }) => answer === question).map(({ text }) => `${question} ${text}`),
];

const IDENTIFIERS = /[\da-f]{8}-[\da-f-]{27}|\d{6,}/g;

/** A list may ask for each row's record on its own: their answers take turns, as the entries of one answer do. */
function pickUnlike(changes: readonly Change[]): Change[] {
  const alike = new Map<string, Change[]>();
  for (const change of changes) {
    const name = `${change.answer.replace(IDENTIFIERS, "*")} ${shapeOf(change.path)} ${change.kind}`;
    alike.set(name, [...(alike.get(name) ?? []), change]);
  }
  return [...alike.values()].flatMap((group, turn) => group[turn % group.length] ?? []);
}

const describe = ({ answer, path, kind }: Change) =>
  `${answer.replace(/\s+/g, " ").slice(0, 200)} › ${shapeOf(path)} ${kind}`;

mkdirSync(values.pictures, { recursive: true });
const sandbox = await startSandbox({
  page: () => serveBuild(join(import.meta.dirname, "..", "..", "build", "web")),
});
const browser = await chromium.launch(config.use?.launchOptions);
const trials = new Trials(browser, sandbox);
const known = new Set<string>();
let losses = 0;
let tries = 0;

for (const name of names) {
  const screen = SCREENS[name];
  if (!screen) {
    throw new Error(`There is no screen ${name}, only ${Object.keys(SCREENS).join(", ")}`);
  }
  const sound = await trials.see(screen);
  const own = [...sound.answers].filter(
    ([question]) =>
      question.includes(values.answers) && tracesOf(sound, question).some((trace) => !known.has(trace)),
  );
  const changes = pickUnlike(own.flatMap(([question, body]) => listChanges(question, body))).filter(
    (_, index) => Math.floor((index + 1) * share) > Math.floor(index * share),
  );
  const batches = pack(sound, changes);
  console.log(`${name}: ${changes.length} changes in ${batches.length} starts, ${sound.shown.length} texts`);

  const tryAll = async (batch: readonly Change[]): Promise<void> => {
    tries += 1;
    const picture = join(values.pictures, `${name}-${tries}.png`);
    const loss = await trials.findLoss(screen, sound, batch, batch.length === 1 ? picture : undefined);
    if (loss && batch.length > 1) {
      const middle = Math.ceil(batch.length / 2);
      await tryAll(batch.slice(0, middle));
      await tryAll(batch.slice(middle));
    } else if (loss && batch[0]) {
      losses += 1;
      console.log(`  ${describe(batch[0])}: ${loss} (${picture})`);
    }
  };
  const waiting = [...batches];
  const work = async () => {
    for (let batch = waiting.shift(); batch; batch = waiting.shift()) {
      await tryAll(batch);
    }
  };
  await Promise.all(Array.from({ length: Number(values.workers) }, work));
  for (const trace of [...sound.answers.keys()].flatMap((question) => tracesOf(sound, question))) {
    known.add(trace);
  }
}

await browser.close();
await sandbox.close();
console.log(
  losses === 0 ? "Nothing was lost beyond what was spoilt." : `${losses} changes cost more than their row.`,
);
process.exitCode = losses === 0 ? 0 : 1;
