import { files, toPath } from "../files";
import type { AudioRecorder, RecordingSettings } from "./types.ts";

export type * from "./types.ts";

const preferredTypes = ["audio/mp4;codecs=mp4a.40.2", "audio/mp4", "audio/webm;codecs=opus"];

function openMicrophone({ channels, sampleRate }: RecordingSettings): Promise<MediaStream> {
  if (!navigator.mediaDevices) {
    throw new DOMException("The page may not use a microphone", "NotFoundError");
  }
  return navigator.mediaDevices.getUserMedia({
    audio: { channelCount: channels, sampleRate, noiseSuppression: true, echoCancellation: true },
  });
}

function waitFor(recorder: MediaRecorder, event: "start" | "stop"): Promise<void> {
  return new Promise((resolve, reject) => {
    recorder.addEventListener(event, () => resolve(), { once: true });
    recorder.addEventListener("error", () => reject(new Error("The recording failed")), { once: true });
  });
}

export const audioRecorder: AudioRecorder = {
  create(file, settings) {
    const path = file.includes("/") ? toPath(file) : `${files.documentsFolder}/${file}`;
    let recorder: MediaRecorder | null = null;
    let parts: Blob[] = [];

    const release = () => {
      for (const track of recorder?.stream.getTracks() ?? []) {
        track.stop();
      }
      recorder = null;
    };
    return {
      async prepare() {
        release();
        const mimeType = preferredTypes.find((type) => MediaRecorder.isTypeSupported(type));
        recorder = new MediaRecorder(await openMicrophone(settings), {
          mimeType,
          audioBitsPerSecond: settings.bitRate,
        });
        recorder.addEventListener("dataavailable", ({ data }) => parts.push(data));
      },
      async start() {
        if (!recorder) {
          throw new Error("The recorder is not prepared");
        }
        parts = [];
        const started = waitFor(recorder, "start");
        recorder.start();
        await started;
      },
      async stop() {
        if (recorder?.state !== "recording") {
          throw new Error("Nothing is being recorded");
        }
        const stopped = waitFor(recorder, "stop");
        recorder.stop();
        await stopped;
        const type = recorder.mimeType;
        release();
        await files.write(path, new Blob(parts, { type }));
      },
      destroy() {
        if (recorder?.state === "recording") {
          recorder.stop();
        }
        release();
      },
    };
  },
};
