import { IBMPlexSansArabic_400Regular as regular } from "@expo-google-fonts/ibm-plex-sans-arabic/400Regular";
import { IBMPlexSansArabic_600SemiBold as bold } from "@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold";
import { loadFontFaces } from "src/platform/fontFaces";
import { strict } from "../styleMapping/strict";

export async function loadFonts(): Promise<void> {
  await loadFontFaces({ [strict["text-font-family"]]: regular, [strict["text-font-family-medium"]]: bold });
}
