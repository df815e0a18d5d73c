export { useAudioPlayer } from "./useAudioPlayer";
export { type Recording, useAudioRecorder } from "./useAudioRecorder";
