import { v4 as createId } from "uuid";
import { files, toFileAddress } from "../files";

/** Keeps the content under a fresh name and answers its "file://" address. */
export async function saveInCache(content: Blob, extension: string): Promise<string> {
  const path = `${files.cacheFolder}/${createId()}.${extension}`;
  await files.write(path, content);
  return toFileAddress(path);
}
