import { randomUUID } from "node:crypto";
import { type Context, Hono } from "hono";
import { sellersOf } from "../chat/sellers.ts";
import { serveRange } from "../serveRange.ts";
import type { Store } from "../store/index.ts";
import type { IdentityServer } from "./server.ts";

interface StoredFile {
  id: string;
  contentType: string;
  contentDisposition?: string;
  /** Whoever has it may read the file. */
  token: string;
  content: string;
}

interface Upload {
  file: Omit<StoredFile, "content">;
  parts: Buffer[];
  isComplete?: boolean;
}

const LARGEST_FILE = 25 * 1024 * 1024;
const ATTACHMENT_NAME = /^nexil\/sent(?:Images|Recordings|Files)\/([\w-]+)\/([\w-]+)\/[\w-]+$/;
const FILE_PATH = /^\/firebase\/storage\/v0\/b\/[^/]+\/o\/([\w-]+(?:%2F[\w-]+)*)$/;

/** What people attach must never run as a page of the app's origin. */
const HARMLESS = {
  "x-content-type-options": "nosniff",
  "content-security-policy": "sandbox",
};

const sizeOf = ({ parts }: Upload) => parts.reduce((sum, { length }) => sum + length, 0);

const filesOf = (store: Store) => store.table<StoredFile>("bucketFiles");

const refuse = (code: number) => Response.json({ error: { code } }, { status: code });

/** Answers the file's address. */
export function keepInBucket(
  store: Store,
  id: string,
  content: Buffer,
  contentType: string,
  contentDisposition?: string,
): string {
  const { token } = filesOf(store).put({
    id,
    contentType,
    contentDisposition,
    token: randomUUID(),
    content: content.toString("base64"),
  });
  return `${store.origin}/firebase/storage/v0/b/samples/o/${encodeURIComponent(id)}?alt=media&token=${token}`;
}

/** Whether a stored file is found there, on the sandbox's own host or the one by which the asker reached it. */
export function isBucketAddress(store: Store, address: string, askersHost?: string): boolean {
  if (!URL.canParse(address)) {
    return false;
  }
  const { protocol, host, pathname, searchParams } = new URL(address);
  const own = new URL(store.origin);
  const file = filesOf(store).get(decodeURIComponent(FILE_PATH.exec(pathname)?.[1] ?? ""));
  return (
    protocol === own.protocol &&
    [own.host, askersHost].includes(host) &&
    file?.token === searchParams.get("token")
  );
}

/** A room's folder is open to its buyer and to those who sell its ad. */
function mayUse(store: Store, userXID: string | undefined, name: string): boolean {
  const [, buyerXID, adXID = ""] = ATTACHMENT_NAME.exec(name) ?? [];
  const ad = store.ads.get(adXID);
  return (
    ad !== undefined &&
    userXID !== undefined &&
    (userXID === buyerXID || sellersOf(store, ad).includes(userXID))
  );
}

function serve({ content, contentType, contentDisposition }: StoredFile, range = ""): Response {
  const bytes = new Uint8Array(Buffer.from(content, "base64"));
  const headers = {
    ...HARMLESS,
    "content-type": contentType,
    ...(contentDisposition && { "content-disposition": contentDisposition }),
  };
  return serveRange(bytes, headers, range);
}

/** Cloud Storage for Firebase: takes the attachments of chats, part by part, and gives them out by a secret address. */
export function bucketRoutes({ sessions, store }: IdentityServer): Hono {
  const files = filesOf(store);
  const uploads = new Map<string, Upload>();

  const isAllowed = (context: Context, name: string) => {
    const token = context.req.header("authorization")?.replace(/^Firebase /, "") ?? "";
    return mayUse(store, sessions.readFirebaseToken(token)?.userExternalID, name);
  };

  async function begin(context: Context, name: string): Promise<Response> {
    if (Number(context.req.header("x-goog-upload-header-content-length")) > LARGEST_FILE) {
      return refuse(413);
    }
    const { contentType = "", contentDisposition } = await context.req.json<Partial<StoredFile>>();
    if (/[^ -~]/.test(`${contentType}${contentDisposition ?? ""}`)) {
      return refuse(400);
    }
    const id = randomUUID();
    uploads.set(id, { file: { id: name, contentType, contentDisposition, token: randomUUID() }, parts: [] });
    const address = new URL(context.req.url);
    address.searchParams.set("upload_id", id);
    return context.body(null, 200, { "x-goog-upload-url": address.href, "x-goog-upload-status": "active" });
  }

  /** For those who lost an answer. */
  function tellProgress(context: Context): Response {
    const upload = uploads.get(context.req.query("upload_id") ?? "");
    return upload
      ? context.body(null, 200, {
          "x-goog-upload-status": upload.isComplete ? "final" : "active",
          "x-goog-upload-size-received": String(sizeOf(upload)),
        })
      : refuse(404);
  }

  async function takePart(context: Context, name: string, isLast: boolean): Promise<Response> {
    const id = context.req.query("upload_id") ?? "";
    const upload = uploads.get(id);
    const offset = Number(context.req.header("x-goog-upload-offset"));
    if (upload?.file.id !== name || sizeOf(upload) !== offset) {
      return refuse(400);
    }
    const part = Buffer.from(await context.req.arrayBuffer());
    if (offset + part.length > LARGEST_FILE) {
      uploads.delete(id);
      return refuse(413);
    }
    upload.parts.push(part);
    if (!isLast) {
      return context.body(null, 200, { "x-goog-upload-status": "active" });
    }
    uploads.set(id, { file: upload.file, parts: [], isComplete: true });
    files.put({ ...upload.file, content: Buffer.concat(upload.parts).toString("base64") });
    return context.json({ name }, 200, { "x-goog-upload-status": "final" });
  }

  const app = new Hono();
  app.post("/v0/b/:bucket/o", (context) => {
    const name = context.req.query("name") ?? "";
    const command = context.req.header("x-goog-upload-command") ?? "";
    if (!isAllowed(context, name)) {
      return refuse(403);
    }
    if (command === "query") {
      return tellProgress(context);
    }
    if (files.get(name)) {
      return refuse(409);
    }
    return command === "start" ? begin(context, name) : takePart(context, name, command.includes("finalize"));
  });
  app.get("/v0/b/:bucket/o/:name", (context) => {
    const name = context.req.param("name");
    const wantsContent = context.req.query("alt") === "media";
    if (!wantsContent && !isAllowed(context, name)) {
      return refuse(403);
    }
    const file = files.get(name);
    if (!file) {
      return refuse(404);
    }
    if (!wantsContent) {
      return context.json({ name, contentType: file.contentType, downloadTokens: file.token });
    }
    return context.req.query("token") === file.token ? serve(file, context.req.header("range")) : refuse(403);
  });
  return app;
}
