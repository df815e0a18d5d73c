import { IBMPlexSansArabic_400Regular as regular } from "@expo-google-fonts/ibm-plex-sans-arabic/400Regular";
import { IBMPlexSansArabic_600SemiBold as bold } from "@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold";
// biome-ignore lint/style/noRestrictedImports: a face is part of the look, not a service of the device.
import { loadAsync } from "expo-font";
import { strict } from "../styleMapping/strict";

export async function loadFonts(): Promise<void> {
  await loadAsync({ [strict["text-font-family"]]: regular, [strict["text-font-family-medium"]]: bold });
}
