import { createStore, del, delMany, get, keys, set } from "idb-keyval";
import { sendNamingFailures } from "../http/failures.ts";
import { isDownloaded, toPath } from "./paths.ts";
import type { FileStore } from "./types.ts";
import { showInNewTab } from "./viewer.ts";

export { toFileAddress, toPath } from "./paths.ts";
export type * from "./types.ts";

/** Safari keeps no blobs in a private window. */
interface StoredFile {
  content: ArrayBuffer;
  type: string;
}

let opened: ReturnType<typeof createStore> | undefined;

function database(): ReturnType<typeof createStore> {
  opened ??= createStore("device-files", "files");
  return opened;
}

const displayAddresses = new Map<string, string>();

function forgetDisplayAddress(path: string): void {
  const address = displayAddresses.get(path);
  if (address) {
    URL.revokeObjectURL(address);
    displayAddresses.delete(path);
  }
}

async function read(address: string): Promise<Blob> {
  const path = toPath(address);
  const file = await get<StoredFile>(path, database());
  if (!file) {
    throw new Error(`No such file: ${path}`);
  }
  return new Blob([file.content], { type: file.type });
}

async function write(address: string, content: Blob | string): Promise<void> {
  const path = toPath(address);
  const blob = typeof content === "string" ? new Blob([content], { type: "text/plain" }) : content;
  const file: StoredFile = { content: await blob.arrayBuffer(), type: blob.type };
  await set(path, file, database());
  forgetDisplayAddress(path);
}

async function remove(address: string): Promise<void> {
  const path = toPath(address);
  await del(path, database());
  forgetDisplayAddress(path);
}

const CACHE = "/cache";
const DOCUMENTS = "/documents";
const LOCK = "device-files";

const isCopy = (path: string) => path.startsWith(`${CACHE}/`);

async function removeEach(isMeant: (path: string) => boolean): Promise<void> {
  const paths = (await keys<string>(database())).filter(isMeant);
  await delMany(paths, database());
  paths.forEach(forgetDisplayAddress);
}

export const files: FileStore = {
  documentsFolder: DOCUMENTS,
  cacheFolder: CACHE,
  async exists(address) {
    return (await get<StoredFile>(toPath(address), database())) !== undefined;
  },
  async stat(address) {
    const { size, type } = await read(address);
    return { path: toPath(address), size, type: type || null };
  },
  read,
  write,
  async move(from, to) {
    if (toPath(from) !== toPath(to)) {
      await write(to, await read(from));
      await remove(from);
    }
  },
  remove,
  removeAll: () => removeEach((path) => isCopy(path) || isDownloaded(path.replace(`${DOCUMENTS}/`, ""))),
  async removeLeftovers() {
    // Every open page holds the lock, since what another one has picked is no leftover. Pages without encryption have none.
    const locks = globalThis.navigator?.locks;
    if (!locks) {
      await removeEach(isCopy);
      return;
    }
    await locks.request(LOCK, { ifAvailable: true }, (lock) => (lock ? removeEach(isCopy) : undefined));
    void locks.request(LOCK, { mode: "shared" }, () => new Promise(() => {}));
  },
  async download({ fromUrl, toFile, headers }) {
    const response = await sendNamingFailures(fromUrl, { headers });
    await write(toFile, await response.blob());
    return { status: response.status };
  },
  async open(address) {
    const path = toPath(address);
    showInNewTab(await read(path), path.slice(path.lastIndexOf("/") + 1));
  },
  async toDisplayAddress(address) {
    const path = toPath(address);
    const content = await read(path);
    const known = displayAddresses.get(path);
    if (known) {
      return known;
    }
    const created = URL.createObjectURL(content);
    displayAddresses.set(path, created);
    return created;
  },
};
