import { type ClientRequest, type IncomingMessage, request } from "node:http";

/** The phone's cookie jar, by name. */
export const jar = new Map<string, { name: string; value: string }>();

interface ExpoGlobal {
  SharedObject: new () => object;
  modules: Record<string, object>;
}

export const { expo } = globalThis as unknown as { expo: ExpoGlobal };

class NativeResponse extends expo.SharedObject {
  #content = Buffer.alloc(0);

  async receive(url: string, answer: IncomingMessage) {
    this.#content = Buffer.concat(await answer.toArray());
    Object.defineProperties(this, {
      url: { value: url },
      status: { value: answer.statusCode },
      statusText: { value: answer.statusMessage },
      _rawHeaders: { value: Object.entries(answer.headers).map(([name, value]) => [name, String(value)]) },
    });
    return this;
  }
  async startStreaming() {
    return new Uint8Array(this.#content);
  }
  async arrayBuffer() {
    return new Uint8Array(this.#content).buffer;
  }
  async text() {
    return this.#content.toString();
  }
}

interface NativeInit {
  method: string;
  headers: [string, string][];
  credentials: string;
}

class NativeRequest {
  #request?: ClientRequest;
  constructor(private readonly response: NativeResponse) {}

  start(url: string, { method, headers, credentials }: NativeInit, body: Uint8Array | null) {
    const cookie = [...jar.values()].map(({ name, value }) => `${name}=${value}`).join("; ");
    const all = { ...(cookie && credentials === "include" && { cookie }), ...Object.fromEntries(headers) };
    return new Promise((resolve, reject) => {
      // A kept connection may have been closed while this process was busy.
      this.#request = request(url, { method, headers: all, agent: false }, (answer) =>
        resolve(this.response.receive(url, answer)),
      );
      this.#request.on("error", reject).end(body ? Buffer.from(body) : undefined);
    });
  }
  cancel() {
    this.#request?.destroy();
  }
}

/** Puts Node's network beneath Expo's fetch. */
export function connectToNetwork(): void {
  Object.assign(expo.modules.ExpoFetchModule ?? {}, { NativeResponse, NativeRequest });
  Object.assign(globalThis, { WebSocket: require("ws") });
}
