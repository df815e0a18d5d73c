/** Downloaded documents are named by their numbers. */
export const isDownloaded = (name: string): boolean => name.startsWith("#");

const SCHEME = "file://";

export function toPath(address: string): string {
  return address.startsWith(SCHEME) ? address.slice(SCHEME.length) : address;
}

/** For readers that take the address apart: a "#" or a "?" in a name would end the path there. */
export const toFileURL = (path: string): string => toFileAddress(path).replace(/[#?]/g, encodeURIComponent);

export function toFileAddress(path: string): string {
  return path.startsWith(SCHEME) ? path : `${SCHEME}${path}`;
}
