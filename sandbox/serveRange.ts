/** The whole file, or the part that a "Range" header asks for: players seek only where that works. */
export function serveRange(
  bytes: Uint8Array<ArrayBuffer>,
  more: Record<string, string>,
  range = "",
): Response {
  const headers = { ...more, "accept-ranges": "bytes" };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  if (!from && !to) {
    return new Response(bytes, { headers });
  }
  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to));
  const end = Math.min(from && to ? Number(to) : bytes.length, bytes.length - 1);
  return start > end
    ? new Response(null, { status: 416, headers: { "content-range": `bytes */${bytes.length}` } })
    : new Response(bytes.slice(start, end + 1), {
        status: 206,
        headers: { ...headers, "content-range": `bytes ${start}-${end}/${bytes.length}` },
      });
}
