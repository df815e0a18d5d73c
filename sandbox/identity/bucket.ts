import { randomUUID } from "node:crypto";
import { Hono } from "hono";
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
}

/** Cloud Storage for Firebase: takes files of signed-in people, part by part, and gives them out by a secret address. */
export function bucketRoutes({ sessions, store }: IdentityServer): Hono {
  const files = store.table<StoredFile>("bucketFiles");
  const uploads = new Map<string, Upload>();

  const app = new Hono();
  app.use("/v0/b/*", async (context, next) => {
    if (context.req.query("alt") === "media") {
      return next();
    }
    const token = context.req.header("authorization")?.replace(/^Firebase /, "") ?? "";
    return sessions.readFirebaseToken(token) ? next() : context.json({ error: { code: 403 } }, 403);
  });
  app.post("/v0/b/:bucket/o", async (context) => {
    const { name = "", upload_id = "" } = context.req.query();
    const command = context.req.header("x-goog-upload-command") ?? "";
    if (command === "start") {
      const { contentType, contentDisposition } = await context.req.json<Partial<StoredFile>>();
      const id = randomUUID();
      const file = { id: name, contentType: contentType ?? "", contentDisposition, token: randomUUID() };
      uploads.set(id, { file, parts: [] });
      const address = new URL(context.req.url);
      address.searchParams.set("upload_id", id);
      return context.body(null, 200, { "x-goog-upload-url": address.href, "x-goog-upload-status": "active" });
    }
    const upload = uploads.get(upload_id);
    const received = upload?.parts.reduce((sum, { length }) => sum + length, 0);
    if (!upload || received !== Number(context.req.header("x-goog-upload-offset"))) {
      return context.json({ error: { code: 400 } }, 400);
    }
    upload.parts.push(Buffer.from(await context.req.arrayBuffer()));
    if (!command.includes("finalize")) {
      return context.body(null, 200, { "x-goog-upload-status": "active" });
    }
    uploads.delete(upload_id);
    files.put({ ...upload.file, content: Buffer.concat(upload.parts).toString("base64") });
    return context.json({ name: upload.file.id }, 200, { "x-goog-upload-status": "final" });
  });
  app.get("/v0/b/:bucket/o/:name", (context) => {
    const file = files.get(context.req.param("name"));
    if (!file) {
      return context.json({ error: { code: 404 } }, 404);
    }
    if (context.req.query("alt") !== "media") {
      return context.json({ name: file.id, contentType: file.contentType, downloadTokens: file.token });
    }
    if (context.req.query("token") !== file.token) {
      return context.json({ error: { code: 403 } }, 403);
    }
    return context.body(new Uint8Array(Buffer.from(file.content, "base64")), 200, {
      "content-type": file.contentType,
      ...(file.contentDisposition && { "content-disposition": file.contentDisposition }),
    });
  });
  return app;
}
