import { withTimeoutSignal } from "../http/timeLimit.ts";
import type { HttpFetch } from "../http/types.ts";
import type { NetworkClock } from "./types.ts";

const TIME_LIMIT = 3_000;
const SECOND = 1_000;

/** Takes the time from the "Date" header, which every web server sends. It is cut to whole seconds. */
export function createClock(fetchTime: HttpFetch): NetworkClock {
  let correction = 0;

  async function readDate(url: string): Promise<number> {
    const response = await withTimeoutSignal(TIME_LIMIT, (signal) =>
      fetchTime(url, { method: "HEAD", cache: "no-store", signal }),
    );
    // A browser takes an answer that is not read to its end for a failed request.
    await response.text();
    return Date.parse(response.headers.get("date") ?? "");
  }

  return {
    now: () => Date.now() + correction,
    async syncTime(siteURL) {
      try {
        const asked = Date.now();
        const date = await readDate(siteURL);
        const answered = Date.now();
        const [smallest, largest] = [date - answered, date + SECOND - asked];
        const stillFits = correction >= smallest && correction <= largest;
        if (!Number.isNaN(date) && !stillFits) {
          correction = Math.round((smallest + largest) / 2);
        }
      } catch {
        // Without an answer the previous correction is the best there is.
      }
    },
  };
}
