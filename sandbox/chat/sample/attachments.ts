import { keepInBucket } from "../../identity/bucket.ts";
import { createSheet } from "../../images/inspectionSheet.ts";
import type { Ad, Store } from "../../store/index.ts";

const RATE = 8000;
const TUNE = [392, 440, 494, 523, 494, 392];

/** A tune as a WAV file. */
export function createRecording(seconds = 3): Buffer {
  const noteLength = RATE / 2;
  const samples = Buffer.alloc(seconds * RATE).map((_, index) => {
    const pitch = TUNE[Math.floor(index / noteLength) % TUNE.length] ?? 0;
    return (
      128 + 60 * (1 - (index % noteLength) / noteLength) * Math.sin((2 * Math.PI * pitch * index) / RATE)
    );
  });
  const header = Buffer.alloc(44);
  header.write("RIFF");
  header.writeUInt32LE(36 + samples.length, 4);
  header.write("WAVEfmt ", 8);
  // The format's length; plain samples on one channel; samples and bytes a second; one byte of 8 bits each.
  [16, 0x1_0001, RATE, RATE, 0x8_0001].forEach(
    (value, index) => void header.writeUInt32LE(value, 16 + 4 * index),
  );
  header.write("data", 36);
  header.writeUInt32LE(samples.length, 40);
  return Buffer.concat([header, samples]);
}

export function createAttachments(store: Store, buyerXID: string, ad: Ad) {
  const place = (folder: string) => `nexil/${folder}/${buyerXID}/${ad.externalID}/sample`;
  const receipt = createSheet(["Receipt", ad.title.en, "Paid in full", "Warranty: 12 months"]);
  const disposition = 'attachment; filename="Receipt.pdf"';
  return {
    images: ad.photos.slice(0, 3).map(({ id }, index) => ({
      url: `${store.origin}/thumbnails/${id}-800x600.jpeg`,
      name: `photo-${index + 1}.jpg`,
    })),
    files: [
      {
        url: keepInBucket(store, place("sentFiles"), receipt, "application/pdf", disposition),
        name: "Receipt.pdf",
      },
    ],
    audio: { url: keepInBucket(store, place("sentRecordings"), createRecording(), "audio/wav") },
  };
}
