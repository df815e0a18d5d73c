/*
 * Looks up the first entry of a named icon tone.
 */
import { tones } from "../../src/theme/iconPacks/tones.ts";

export type Tone = keyof typeof tones;

export const tone = (name: Tone): string => tones[name][0];
