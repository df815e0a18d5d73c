import { withTimeoutSignal } from "../http/timeLimit.ts";
import type { HttpFetch } from "../http/types.ts";
import type { KeyValueStore } from "../storage/types.ts";
import type { NetworkClock } from "./types.ts";

const STORAGE_KEY = "clockCorrection";
const TIME_LIMIT = 3_000;
const SECOND = 1_000;
const MINUTE = 60_000;

export function createClock(
  fetchTime: HttpFetch,
  storage: Pick<KeyValueStore, "getItem" | "setItem">,
): NetworkClock {
  /** Nothing until this run has read or learnt one. */
  let correction: number | undefined;
  const now = () => Date.now() + (correction ?? 0);

  function keep(learnt: number): void {
    correction = learnt;
    // Where nothing can be kept, the next start has to ask again.
    storage.setItem(STORAGE_KEY, String(learnt)).catch(() => {});
  }

  async function restore(): Promise<void> {
    const stored = await storage.getItem(STORAGE_KEY).catch(() => null);
    correction ??= Number(stored) || 0;
  }

  /** Every web server sends a "Date" header, cut to whole seconds; a cache adds how long it has kept the answer. */
  async function readDate(url: string): Promise<number> {
    const response = await withTimeoutSignal(TIME_LIMIT, (signal) =>
      fetchTime(url, { method: "HEAD", cache: "no-store", signal }),
    );
    // A browser takes an answer that is not read to its end for a failed request.
    await response.text();
    const { headers } = response;
    return Date.parse(headers.get("date") ?? "") + Number(headers.get("age") ?? 0) * SECOND;
  }

  return {
    now,
    async syncTime(siteURL) {
      await restore();
      try {
        const asked = Date.now();
        const date = await readDate(siteURL);
        const [smallest, largest] = [date - Date.now(), date + SECOND - asked];
        const stillFits = correction !== undefined && correction >= smallest && correction <= largest;
        if (!Number.isNaN(date) && !stillFits) {
          keep(Math.round((smallest + largest) / 2));
        }
      } catch {
        // Without an answer the previous correction is the best there is.
      }
    },
    learnTime(serverTime) {
      if (Math.abs(serverTime - now()) > MINUTE) {
        keep(serverTime - Date.now());
      }
    },
  };
}
