import { expect, jest, test } from "@jest/globals";
import { audioPlayer } from "src/platform/audioPlayer";
import { audioRecorder } from "src/platform/audioRecorder";

const mockModes: object[] = [];

jest.mock("expo-audio", () => ({
  AudioQuality: {},
  IOSOutputFormat: {},
  setAudioModeAsync: async (mode: object) => void mockModes.push(mode),
  createAudioPlayer: () => ({ isLoaded: true, duration: 3, addListener: () => ({ remove() {} }) }),
  AudioModule: {
    AudioRecorder: class {
      async prepareToRecordAsync() {}
      release() {}
    },
  },
}));

test("a voice note that arrives leaves a running recording alone, and sounds also play after one", async () => {
  const recorder = audioRecorder.create("note.aac", {
    bitRate: 128_000,
    channels: 2,
    sampleRate: 44_100,
    quality: "high",
  });
  const playing = { playsInSilentMode: true, allowsRecording: false };
  const recording = { playsInSilentMode: true, allowsRecording: true };

  await audioPlayer.load("https://localhost/first.aac");
  await recorder.prepare();
  await audioPlayer.load("https://localhost/second.aac");
  recorder.destroy();
  expect(mockModes).toEqual([playing, recording, recording, playing]);
});
