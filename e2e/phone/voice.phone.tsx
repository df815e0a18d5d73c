import { expect, jest, test } from "@jest/globals";
import { audioPlayer } from "src/platform/audioPlayer";
import { audioRecorder } from "src/platform/audioRecorder";
import { system } from "src/platform/system";

const mockModes: { allowsRecording?: boolean }[] = [];
const mockPrepared: object[] = [];
const mockMicrophone = { isFree: true };
/** Neither system's state says that a sound failed. */
const mockFailure = { playbackState: "idle", error: "Source error" };

/** The native side beneath the toolkit's own calls. It reads flat options, and each system knows only its own. */
jest.mock("expo-audio", () => {
  const { SharedObject, modules } = require("./network").expo;
  const { os } = jest.requireActual<{ system: { os: string } }>("src/platform/system").system;
  const own = os === "ios" ? ["audioQuality", "outputFormat"] : ["audioEncoder", "outputFormat"];
  const read = (options: Record<string, unknown>) =>
    Object.fromEntries(
      ["extension", "sampleRate", "numberOfChannels", "bitRate", ...own].map((name) => [name, options[name]]),
    );

  class AudioRecorder extends SharedObject {
    isRecording = false;
    constructor(options: Record<string, unknown>) {
      super();
      mockPrepared.push(read(options));
    }
    async prepareToRecordAsync(options: Record<string, unknown>) {
      mockPrepared.push(read(options));
    }
    record() {
      this.isRecording = mockMicrophone.isFree;
    }
  }
  class AudioPlayer extends SharedObject {
    isLoaded: boolean;
    duration = 3;
    constructor({ uri }: { uri: string }) {
      super();
      this.isLoaded = !uri.includes("missing");
      if (!this.isLoaded) {
        setTimeout(() => this.emit("playbackStatusUpdate", { ...mockFailure, isLoaded: false }), 10);
      }
    }
    replace() {}
    remove() {}
    setPlaybackRate() {}
  }
  modules.ExpoAudio = {
    AudioRecorder,
    AudioPlayer,
    setAudioModeAsync: async (mode: { allowsRecording?: boolean }) => void mockModes.push(mode),
  };
  return jest.requireActual<object>("expo-audio");
});

const createRecorder = () =>
  audioRecorder.create("note.aac", { bitRate: 128_000, channels: 2, sampleRate: 44_100, quality: "high" });

test("a voice note is recorded in the format that every player knows", async () => {
  const recorder = createRecorder();
  await recorder.prepare();
  recorder.destroy();
  const format = {
    extension: ".aac",
    bitRate: 128_000,
    numberOfChannels: 2,
    sampleRate: 44_100,
    ...(system.isIOS
      ? { outputFormat: "aac ", audioQuality: 96 }
      : { outputFormat: "aac_adts", audioEncoder: "aac" }),
  };
  expect(mockPrepared).toEqual([format, format]);
});

test("a voice note that arrives leaves a running recording alone, and sounds also play after one", async () => {
  mockModes.length = 0;
  const recorder = createRecorder();
  await audioPlayer.load("https://localhost/first.aac");
  await recorder.prepare();
  await audioPlayer.load("https://localhost/second.aac");
  recorder.destroy();
  // Android records without being asked to allow it.
  const allowed = system.isIOS ? [false, true, true, false] : [undefined, undefined, undefined, undefined];
  expect(mockModes.map(({ allowsRecording }) => allowsRecording)).toEqual(allowed);
});

test("a recording that the system does not begin is told of", async () => {
  const recorder = createRecorder();
  await recorder.prepare();
  await recorder.start();
  expect(recorder.isRecording()).toBe(true);
  mockMicrophone.isFree = false;
  await expect(recorder.start()).rejects.toThrow("in use");
  recorder.destroy();
});

test("a sound that is not there is told of at once", async () => {
  await expect(audioPlayer.load("https://localhost/missing.aac")).rejects.toThrow("cannot be played");
});
