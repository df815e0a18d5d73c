import { type Reduction, reducePicture } from "./reducePicture.ts";

addEventListener("message", ({ data }: MessageEvent<Reduction>) => {
  reducePicture(data).then((reduced) => postMessage(reduced), reportError);
});
