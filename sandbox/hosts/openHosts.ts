import { request as ask, type IncomingMessage, type ServerResponse } from "node:http";
import { createServer } from "node:https";
import { type AddressInfo, connect } from "node:net";
import { addressOf, DOMAIN, hostOf } from "./names.ts";
import { HOSTS, type HostRules, SITE } from "./rules.ts";

interface Hosts {
  port: number;
  /** What the app asked for against a host's rules. */
  refusals: readonly string[];
  close(): void;
}

function allow({ methods, headers = [], exposes = [], takesCookies }: HostRules): Record<string, string> {
  return methods
    ? {
        "access-control-allow-origin": addressOf(SITE),
        "access-control-allow-methods": methods.join(", "),
        "access-control-allow-headers": headers.join(", "),
        "access-control-expose-headers": exposes.join(", "),
        ...(takesCookies && { "access-control-allow-credentials": "true" }),
        vary: "origin",
      }
    : {};
}

function findUnforeseen({ headers }: IncomingMessage, rules: HostRules): string[] {
  const method = headers["access-control-request-method"] ?? "";
  const names = (headers["access-control-request-headers"] ?? "").split(",").filter(Boolean);
  return [
    ...(rules.methods?.includes(method) ? [] : [method]),
    ...names.filter((name) => !rules.headers?.includes(name)),
  ];
}

/** Replaced by the host's own, or no longer true of the answer as it is passed on. */
const DROPPED_HEADERS = /^(access-control-|content-length|transfer-encoding|connection|keep-alive)/;

/** Hands requests to the sandbox, which takes them for its own page's and names itself in its answers. */
function createPassage(sandbox: string) {
  const upstream = new URL(sandbox);
  const ownAddresses = new RegExp(`${sandbox}(/[^"'\\s<>\\\\)]*)?`, "g");
  const rename = (text: string) =>
    text.replace(ownAddresses, (_all, path = "") => addressOf(hostOf(path)) + path);
  const readAsOwn = ({ headers }: IncomingMessage) => ({
    ...headers,
    host: upstream.host,
    ...(headers.origin && { origin: sandbox }),
  });

  async function answerWith(answer: IncomingMessage, response: ServerResponse, rules?: HostRules) {
    const body = Buffer.concat(await answer.toArray());
    const { "set-cookie": cookies, ...headers } = answer.headers;
    const kept = Object.entries(headers).filter(([name]) => !rules?.methods || !DROPPED_HEADERS.test(name));
    const isText = /json|html/.test(headers["content-type"] ?? "");
    const content = isText ? Buffer.from(rename(body.toString())) : body;
    response.writeHead(answer.statusCode ?? 502, {
      ...Object.fromEntries(kept.map(([name, value]) => [name, rename(String(value))])),
      "content-length": content.length,
      // All hosts of the domain read the services' cookies.
      ...(cookies && { "set-cookie": cookies.map((cookie) => `${cookie}; Domain=${DOMAIN}; Secure`) }),
      ...(rules && allow(rules)),
    });
    response.end(content);
  }

  return {
    pass(request: IncomingMessage, response: ServerResponse, rules?: HostRules): void {
      const { method, url: path } = request;
      const headers = { ...readAsOwn(request), "accept-encoding": "identity" };
      const passed = ask(upstream, { method, path, headers }, (answer) => {
        answerWith(answer, response, rules).catch(() => response.destroy());
      });
      passed.on("error", () => response.destroy());
      request.pipe(passed);
    },
    passSocket(request: IncomingMessage, socket: NodeJS.ReadWriteStream & { destroy(): void }): void {
      const line = connect(Number(upstream.port), upstream.hostname);
      const fields = Object.entries(readAsOwn(request)).map((field) => field.join(": "));
      line.write(`${[`GET ${request.url} HTTP/1.1`, ...fields].join("\r\n")}\r\n\r\n`);
      line.pipe(socket).pipe(line);
      line.on("error", () => socket.destroy());
      socket.on("error", () => line.destroy());
    },
  };
}

/**
 * Gives each service of a sandbox an https host of its own, as strict as its rules. A browser reaches them when it is told that
 * every name leads to the port.
 */
export async function openHosts(sandbox: string): Promise<Hosts> {
  const { generate } = await import("selfsigned");
  const { private: key, cert } = await generate([{ name: "commonName", value: DOMAIN }]);
  const { pass, passSocket } = createPassage(sandbox);
  const refusals: string[] = [];

  const server = createServer({ key, cert }, (request, response) => {
    const { headers, url: path = "/" } = request;
    const host = headers.host?.split(".")[0] ?? "";
    const rules = HOSTS[host];
    if (rules?.methods && request.method === "OPTIONS") {
      refusals.push(...findUnforeseen(request, rules).map((what) => `${host}: ${what}`));
      response.writeHead(204, allow(rules)).end();
    } else if (rules && hostOf(path) !== host) {
      refusals.push(`${host}: ${path}`);
      response.writeHead(404).end();
    } else {
      pass(request, response, rules);
    }
  });
  server.on("upgrade", passSocket);
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  return {
    port: (server.address() as AddressInfo).port,
    refusals,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}
