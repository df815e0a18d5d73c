export { type AudioPlayer, useAudioPlayer } from "./useAudioPlayer";
export { type AudioRecorder, type Recording, useAudioRecorder } from "./useAudioRecorder";
