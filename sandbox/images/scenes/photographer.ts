import type { Size } from "../drawings.ts";
import { type Shot, takePhoto } from "./index.ts";

/* A process of the studio. It ends with the sandbox that started it. */

process.on("message", ({ shot, size }: { shot: Shot; size: Size }) => {
  process.send?.(takePhoto(shot, size), undefined, {}, (error) => error && process.exit());
});
