import { setAudioModeAsync } from "expo-audio";

let isRecording = false;

const apply = () => setAudioModeAsync({ playsInSilentMode: true, allowsRecording: isRecording });

export function allowRecording(allowed: boolean): Promise<void> {
  isRecording = allowed;
  return apply();
}

/** Also while the ring switch is off. A running recording keeps its right: iOS would end it. */
export const allowPlaying = apply;
