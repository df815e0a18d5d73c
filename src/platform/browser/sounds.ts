/** Enough for speech. */
export const SAMPLES_PER_SECOND = 16_000;

/** Works for every sound that the browser can play, also where its file does not tell how long it is. */
export async function decodeSound(content: Blob): Promise<AudioBuffer> {
  const context = new OfflineAudioContext(1, 1, SAMPLES_PER_SECOND);
  return context.decodeAudioData(await content.arrayBuffer());
}

/** A WAV file of the sound's first channel. */
export function toWave(sound: AudioBuffer): Blob {
  const samples = Int16Array.from(
    sound.getChannelData(0),
    (sample) => Math.max(-1, Math.min(sample, 1)) * 0x7fff,
  );
  return new Blob(
    [
      "RIFF",
      new Uint32Array([36 + samples.byteLength]),
      "WAVEfmt ",
      // The format's length; plain samples on one channel; samples and bytes a second; two bytes of 16 bits each.
      new Uint32Array([16, 0x1_0001, sound.sampleRate, 2 * sound.sampleRate, 0x10_0002]),
      "data",
      new Uint32Array([samples.byteLength]),
      samples,
    ],
    { type: "audio/wav" },
  );
}
