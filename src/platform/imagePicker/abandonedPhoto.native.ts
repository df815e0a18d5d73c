import { Directory, File, Paths } from "expo-file-system";
import { system } from "../system";
import type { AbandonedPhoto, ImagePicker } from "./types.ts";

/** Where the toolkit has the camera put its photo, into a file that is empty until then. */
function listFiles(): File[] {
  const folder = new Directory(Paths.cache, "ImagePicker");
  return folder.exists ? folder.list().filter((entry) => entry instanceof File) : [];
}

/** Some makers add data of their own after the picture, and a small preview has its own end near the start. */
function isWhole(jpeg: Uint8Array): boolean {
  for (let place = jpeg.length - 2; place > jpeg.length / 2; place -= 1) {
    if (jpeg[place] === 0xff && jpeg[place + 1] === 0xd9) {
      return true;
    }
  }
  return false;
}

async function findPhoto(earlier: readonly string[]): Promise<AbandonedPhoto> {
  const file = listFiles().find(({ name }) => !earlier.includes(name));
  if (file?.size === 0) {
    return "not taken";
  }
  return file && isWhole(await file.bytes()) ? { path: file.uri } : "lost";
}

export const abandoned: ImagePicker["abandoned"] = system.isAndroid
  ? { listPhotos: () => listFiles().map(({ name }) => name), findPhoto }
  : undefined;
