import { appLifecycle } from "../appLifecycle";
import { httpFetch, withTimeoutSignal } from "../http";
import type { AppUpdate } from "./types.ts";

export type * from "./types.ts";

const NOTE_KEY = "restartNote";
const TIME_LIMIT = 10_000;

const fetchPage = () =>
  withTimeoutSignal(TIME_LIMIT, async (signal) => {
    const answer = await httpFetch(location.origin, { signal, credentials: "omit" });
    return answer.ok ? answer.text() : null;
  });

export const appUpdate: AppUpdate = {
  async look() {
    const entry = document.querySelector("script[type=module][src]")?.getAttribute("src") ?? "";
    const page = await fetchPage().catch(() => null);
    if (page === null) {
      return "unreachable";
    }
    return page.includes(entry) ? "same" : "newer";
  },
  restart(note) {
    sessionStorage.setItem(NOTE_KEY, note);
    appLifecycle.restart();
  },
  takeNote() {
    const note = sessionStorage.getItem(NOTE_KEY);
    sessionStorage.removeItem(NOTE_KEY);
    return note;
  },
};
