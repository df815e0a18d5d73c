import { type ChildProcess, fork } from "node:child_process";
import { createHash, randomUUID } from "node:crypto";
import { once } from "node:events";
import { readdirSync, readFileSync } from "node:fs";
import { mkdir, readFile, rename, writeFile } from "node:fs/promises";
import { join } from "node:path";
import type { Size } from "./drawings.ts";
import type { Shot } from "./scenes/index.ts";

/* A photo takes up to a fifth of a second. So other processes take it, and it is kept on disk for later runs. */

const SCENES = join(import.meta.dirname, "scenes");

/** Changes with the code that draws, so that no old photo is shown for a new scene. */
function fingerprintScenes(): string {
  const files = readdirSync(SCENES, { recursive: true, encoding: "utf8" }).filter((name) =>
    name.endsWith(".ts"),
  );
  const code = files.sort().map((name) => readFileSync(join(SCENES, name)));
  return createHash("sha1").update(Buffer.concat(code)).digest("hex");
}

const archive = join(import.meta.dirname, "..", "..", "build", "photos", fingerprintScenes());

class Photographer {
  orders = 0;
  #process?: ChildProcess;
  #last: Promise<unknown> = Promise.resolve();

  take(shot: Shot, size: Size): Promise<Buffer> {
    this.orders += 1;
    const photo = this.#last.then(() => this.#ask(shot, size)).finally(() => (this.orders -= 1));
    this.#last = Promise.allSettled([photo]);
    return photo;
  }

  async #ask(shot: Shot, size: Size): Promise<Buffer> {
    const child = this.#process?.connected ? this.#process : this.#start();
    const asking = new AbortController();
    const { signal } = asking;
    child.channel?.ref();
    child.send({ shot, size });
    const [answer] = await Promise.race([
      once(child, "message", { signal }),
      once(child, "exit", { signal }),
    ]);
    asking.abort();
    // An idle photographer keeps nobody from ending.
    child.channel?.unref();
    if (!(answer instanceof Uint8Array)) {
      throw new Error(`No photo was taken of "${shot.subject}"`);
    }
    return Buffer.from(answer);
  }

  #start(): ChildProcess {
    this.#process = fork(join(SCENES, "photographer.ts"), {
      cwd: SCENES,
      execArgv: ["--import", "tsx"],
      serialization: "advanced",
    });
    this.#process.unref();
    return this.#process;
  }
}

const photographers = [new Photographer(), new Photographer(), new Photographer()];

/** The photo's file, which `encode` makes of its pixels the first time. */
export async function orderPhoto(
  shot: Shot,
  size: Size,
  name: string,
  encode: (pixels: Buffer) => Promise<Buffer>,
): Promise<Buffer> {
  const path = join(archive, encodeURIComponent(name));
  const kept = await readFile(path).catch(() => null);
  if (kept) {
    return kept;
  }
  const leastBusy = photographers.reduce((best, next) => (next.orders < best.orders ? next : best));
  const file = await encode(await leastBusy.take(shot, size));
  // Under another name first: a second sandbox may be reading the same photo.
  const draft = `${path}.${randomUUID()}`;
  await mkdir(archive, { recursive: true });
  await writeFile(draft, file);
  await rename(draft, path);
  return file;
}
