import { smsReader } from "src/platform/smsCode";

const CODE = /\b\d{4}\b/;

let stopLast = () => {};

/** Hands over the first code that a text message brings, then stops. A new listener takes the place of the last one. */
export function listenToSMSCode(onCode: (code: string) => void): () => void {
  stopLast();
  const stop = smsReader.listen((text) => {
    const [code] = CODE.exec(text) ?? [];
    if (code) {
      stop();
      onCode(code);
    }
  });
  stopLast = stop;
  return stop;
}
