import { reloadAppAsync } from "expo";
import Constants from "expo-constants";
import { setBackgroundColorAsync } from "expo-system-ui";
import { Platform } from "react-native";

/** What Android's window shows where the app draws nothing; `null` stands for the system's own colour. */
async function setGround(color: string | null): Promise<void> {
  if (Platform.OS === "android") {
    // There is none to colour while the window is closed.
    await setBackgroundColorAsync(color).catch(() => {});
  }
}

/** Runs the script anew. Until it draws, the window looks like the boot splash. */
export async function reload(): Promise<void> {
  await setGround(Constants.expoConfig?.android?.backgroundColor ?? null);
  await reloadAppAsync();
}

export const endReload = (): Promise<void> => setGround(null);
