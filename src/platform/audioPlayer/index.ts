import { decodeSound } from "../browser/sounds.ts";
import { files } from "../files";
import type { AudioPlayer, Sound } from "./types.ts";

export type * from "./types.ts";

const failureOf = ({ error }: HTMLMediaElement) => new Error(error?.message || "The sound cannot be played");

function waitUntilLoaded(element: HTMLMediaElement): Promise<void> {
  return new Promise((resolve, reject) => {
    element.addEventListener("loadedmetadata", () => resolve(), { once: true });
    element.addEventListener("error", () => reject(failureOf(element)), { once: true });
    element.load();
  });
}

/** Some recordings do not say how long they are. */
async function measure({ duration, src }: HTMLMediaElement): Promise<number> {
  return Number.isFinite(duration) ? duration : (await decodeSound(await (await fetch(src)).blob())).duration;
}

function createSound(element: HTMLMediaElement, duration: number): Sound {
  let stopListening = () => {};
  return {
    duration: Promise.resolve(duration),
    play(onEnd) {
      stopListening();
      const listening = new AbortController();
      const { signal } = listening;
      stopListening = () => listening.abort();
      element.addEventListener("ended", () => onEnd?.(), { signal });
      element.addEventListener("error", () => onEnd?.(failureOf(element)), { signal });
      // Refused when nobody has touched the page yet; the position then shows that nothing plays.
      element.play().catch(() => {});
    },
    pause: () => element.pause(),
    seek(seconds) {
      element.currentTime = seconds;
    },
    async getPosition() {
      return { seconds: element.currentTime, isPlaying: !element.paused && !element.ended };
    },
    release() {
      stopListening();
      element.pause();
      element.removeAttribute("src");
      element.load();
    },
  };
}

export const audioPlayer: AudioPlayer = {
  async load(source) {
    const isWebAddress = /^(https?|blob|data):/.test(source);
    const element = new Audio();
    element.preload = "auto";
    element.src = isWebAddress ? source : await files.toDisplayAddress(source);
    await waitUntilLoaded(element);
    return createSound(element, await measure(element));
  },
};
