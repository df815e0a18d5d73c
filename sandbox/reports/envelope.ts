/**
 * Splits an envelope's bytes into the event id from its header and its items. readLine and
 * readPayload share one position, which each moves past what it read, so they must run in the
 * order of the bytes.
 */
export interface EnvelopeItem {
  /** "event", "session", … */
  type: string;
  payload: unknown;
}

interface Envelope {
  eventID: string | null;
  items: EnvelopeItem[];
}

const NEW_LINE = 10;

/** A header line, then for each item a header line and its payload, whose length the header may name. */
export function readEnvelope(bytes: Buffer): Envelope | null {
  let position = 0;
  const readLine = () => {
    const end = bytes.indexOf(NEW_LINE, position);
    const line = bytes.subarray(position, end === -1 ? bytes.length : end).toString("utf8");
    position = end === -1 ? bytes.length : end + 1;
    return line;
  };
  const readPayload = (length: number | undefined) => {
    if (length === undefined) {
      return readLine();
    }
    const payload = bytes.subarray(position, position + length).toString("utf8");
    // Skips the line break after the payload too; at the last payload this may pass the end, which
    // stops the loop.
    position += length + 1;
    return payload;
  };

  try {
    const header: { event_id?: string } = JSON.parse(readLine());
    const items: EnvelopeItem[] = [];
    while (position < bytes.length) {
      const line = readLine();
      if (line === "") {
        continue;
      }
      const { type, length }: { type: string; length?: number } = JSON.parse(line);
      const payload = readPayload(length);
      items.push({ type, payload: type === "attachment" ? payload : JSON.parse(payload) });
    }
    return { eventID: header.event_id ?? null, items };
  } catch {
    // One malformed line or payload discards the whole envelope, including items already read.
    return null;
  }
}
