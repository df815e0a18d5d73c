import { setAudioModeAsync } from "expo-audio";
import { system } from "../system";

let isRecording = false;

/** Android plays and records as it is. Asking would turn the speaker on, also for a screen reader that speaks into earphones. */
async function apply(): Promise<void> {
  if (system.isIOS) {
    await setAudioModeAsync({ playsInSilentMode: true, allowsRecording: isRecording });
  }
}

export function allowRecording(allowed: boolean): Promise<void> {
  isRecording = allowed;
  return apply();
}

/** Also while the ring switch is off. A running recording keeps its right: iOS would end it. */
export const allowPlaying = apply;
