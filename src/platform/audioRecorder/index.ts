import { decodeSound, toWave } from "../browser/sounds.ts";
import { files, toPath } from "../files";
import type { AudioRecorder } from "./types.ts";

export type * from "./types.ts";

function openMicrophone(): Promise<MediaStream> {
  if (!navigator.mediaDevices) {
    throw new DOMException("The page may not use a microphone", "NotFoundError");
  }
  return navigator.mediaDevices.getUserMedia({
    audio: { channelCount: 1, noiseSuppression: true, echoCancellation: true },
  });
}

/** Some browsers begin with the first sound, which a microphone that another program holds never gives. */
const LONGEST_START = 5000;

/** Safari hands over nothing more once the microphone is gone: what it heard must be here by then. */
const PART_LENGTH = 1000;

function waitFor(recorder: MediaRecorder, event: "start" | "stop"): Promise<void> {
  return new Promise((resolve, reject) => {
    recorder.addEventListener(event, () => resolve(), { once: true });
    recorder.addEventListener("error", () => reject(new Error("The recording failed")), { once: true });
  });
}

const failAfter = (time: number): Promise<never> =>
  new Promise((_resolve, reject) =>
    setTimeout(() => reject(new Error("The microphone gives no sound")), time),
  );

/**
 * Each browser records in formats of its own, which others play badly or not at all. So the file holds plain samples, and the
 * settings count for phones only: at their rate it would grow too large.
 */
export const audioRecorder: AudioRecorder = {
  mediaType: "audio/wav",
  create(file) {
    const path = file.includes("/") ? toPath(file) : `${files.documentsFolder}/${file}`;
    let recorder: MediaRecorder | null = null;
    let parts: Blob[] = [];
    let isDestroyed = false;

    const release = () => {
      for (const track of recorder?.stream.getTracks() ?? []) {
        track.stop();
      }
    };
    const closeMicrophone = async () => {
      // A microphone that was pulled out has ended the recording already.
      if (recorder?.state === "recording") {
        const stopped = waitFor(recorder, "stop");
        recorder.stop();
        await stopped;
      }
      release();
    };
    return {
      async prepare() {
        release();
        recorder = new MediaRecorder(await openMicrophone());
        recorder.addEventListener("dataavailable", ({ data }) => parts.push(data));
        // The microphone may open only after the person has left.
        if (isDestroyed) {
          release();
        }
      },
      async start() {
        if (!recorder) {
          throw new Error("The recorder is not prepared");
        }
        parts = [];
        const started = waitFor(recorder, "start");
        recorder.start(PART_LENGTH);
        await Promise.race([started, failAfter(LONGEST_START)]);
      },
      isRecording: () => recorder?.state === "recording",
      closeMicrophone,
      async stop() {
        await closeMicrophone();
        const recording = new Blob(parts);
        // In Safari, decoding an empty recording never ends.
        if (recording.size === 0) {
          throw new Error("The microphone gave no sound");
        }
        await files.write(path, toWave(await decodeSound(recording)));
      },
      destroy() {
        isDestroyed = true;
        if (recorder?.state === "recording") {
          recorder.stop();
        }
        release();
      },
    };
  },
};
