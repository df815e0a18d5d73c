import { files } from "../files";
import type { AudioPlayer, Sound } from "./types.ts";

export type * from "./types.ts";

const BEYOND_EVERY_END = 1e7;

function once(element: HTMLMediaElement, event: string): Promise<void> {
  return new Promise((resolve, reject) => {
    element.addEventListener(event, () => resolve(), { once: true });
    element.addEventListener(
      "error",
      () => reject(new Error(element.error?.message || "The sound cannot be played")),
      {
        once: true,
      },
    );
  });
}

/** A browser's own recordings do not say how long they are. It finds out on the way to their end. */
async function measure(element: HTMLMediaElement): Promise<number> {
  if (Number.isFinite(element.duration)) {
    return element.duration;
  }
  const sought = once(element, "seeked");
  element.currentTime = BEYOND_EVERY_END;
  await sought;
  const duration = Number.isFinite(element.duration) ? element.duration : element.currentTime;
  const returned = once(element, "seeked");
  element.currentTime = 0;
  await returned;
  return duration;
}

function createSound(element: HTMLMediaElement, duration: number): Sound {
  let stopListening = () => {};
  return {
    duration,
    play(onEnd) {
      stopListening();
      if (onEnd) {
        element.addEventListener("ended", onEnd);
        stopListening = () => element.removeEventListener("ended", onEnd);
      }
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
    await once(element, "loadedmetadata");
    return createSound(element, await measure(element));
  },
};
