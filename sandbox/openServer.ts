import { createServer, type Server } from "node:http";
import { createServer as createSecureServer } from "node:https";
import type { AddressInfo } from "node:net";
import { networkInterfaces } from "node:os";

const LOCAL = /^(127\.|localhost$|::1$)/;
const ANY = /^(0\.0\.0\.0|::)$/;

/** This machine's address in its network. */
function findAddress(): string {
  const addresses = Object.values(networkInterfaces()).flatMap((known) => known ?? []);
  return addresses.find(({ family, internal }) => family === "IPv4" && !internal)?.address ?? "localhost";
}

async function certify(hostname: string) {
  const { generate } = await import("selfsigned");
  const { private: key, cert } = await generate([{ name: "commonName", value: hostname }], {
    extensions: [{ name: "subjectAltName", altNames: [{ type: 7, ip: hostname }] }],
  });
  return { key, cert };
}

function listen(server: Server, port: number, host: string): Promise<number> {
  return new Promise((resolve, reject) => {
    server.once("error", reject);
    server.listen(port, host, () => resolve((server.address() as AddressInfo).port));
  });
}

/**
 * Listens on this machine alone, or by https for a whole network: other pages get no camera, no position and no place to
 * keep secrets in. The phone app needs none of that from its address, and refuses a self-made certificate.
 */
export async function openServer(
  port: number,
  host: string,
  isPlainHTTP = false,
): Promise<{ server: Server; origin: string }> {
  if (LOCAL.test(host)) {
    const server = createServer();
    return { server, origin: `http://localhost:${await listen(server, port, host)}` };
  }
  const hostname = ANY.test(host) ? findAddress() : host;
  const server = isPlainHTTP ? createServer() : createSecureServer(await certify(hostname));
  return {
    server,
    origin: `${isPlainHTTP ? "http" : "https"}://${hostname}:${await listen(server, port, host)}`,
  };
}
