const SCHEME = "file://";

export function toPath(address: string): string {
  return address.startsWith(SCHEME) ? address.slice(SCHEME.length) : address;
}

export function toFileAddress(path: string): string {
  return path.startsWith(SCHEME) ? path : `${SCHEME}${path}`;
}
