/*
 * Serves and receives the sandbox's pictures and files over HTTP. Thumbnails, full pictures and
 * logos all go through one Renderer and so share its cache, and they are sent with a year of
 * browser caching. An upload has to pass a series of checks before it is stored as base64, and the
 * same path then gives back public uploads only. Inspection sheets are made afresh for each
 * request.
 */
import type { Context } from "hono";
import { Hono } from "hono";
import { loadSharp } from "../packages.ts";
import type { Sandbox } from "../sandbox.ts";
import { drawLetter, drawMark } from "./drawings.ts";
import { findBrand } from "./icons.ts";
import { createSheet } from "./inspectionSheet.ts";
import { type Format, Renderer } from "./render.ts";
import { isSignedUpload } from "./signatures.ts";

/**
 * Sizes outside this list get a 404, which also bounds how many versions of a picture can be
 * rendered and kept.
 */
const THUMBNAIL_SIZES = new Set(["62x57", "120x90", "240x180", "400x300", "600x450", "800x600"]);
const LARGEST_UPLOAD = 15_000_000;
const FOR_EVER = "public, max-age=31536000, immutable";
const BANNER = { width: 1200, height: 600 };
const SIGN = { width: 450, height: 160 };
const MARK = { width: 96, height: 96 };

const send = (context: Context, picture: Buffer, format: Format, caching = FOR_EVER) =>
  context.body(new Uint8Array(picture), 200, { "content-type": `image/${format}`, "cache-control": caching });

/** The image host: thumbnails, uploads to signed addresses, logos and files of ads. */
export function imageRoutes({ store }: Sandbox): Hono {
  const renderer = new Renderer(store);
  // Lives in memory as long as this app, and starts empty with each call of imageRoutes.
  const usedAddresses = new Set<string>();
  const app = new Hono();

  app.get("/thumbnails/:name{[0-9]+-[0-9]+x[0-9]+\\.(webp|jpeg)}", async (context) => {
    // The route's pattern has already matched, so the defaults mainly satisfy the types; the
    // groups are id, size and format.
    const [, id = "", size = "", format] =
      context.req.param("name").match(/^(\d+)-(\d+x\d+)\.(webp|jpeg)$/) ?? [];
    const picture = store.pictures.get(id);
    if (picture === undefined || !THUMBNAIL_SIZES.has(size)) {
      return context.notFound();
    }
    const [width = 0, height = 0] = size.split("x").map(Number);
    return send(
      context,
      await renderer.thumbnail(picture, { width, height }, format as Format),
      format as Format,
    );
  });

  app.get("/pictures/:id{[0-9]+\\.webp}", async (context) => {
    const picture = store.pictures.get(context.req.param("id").replace(".webp", ""));
    if (picture?.kind !== "banner" && picture?.kind !== "sign") {
      return context.notFound();
    }
    // These shapes decide the drawing: 450x160 is wide enough for drawSign to add the name, and
    // 1200x600 gives drawBanner a height of 400 units.
    const size = picture.kind === "banner" ? BANNER : SIGN;
    return send(context, await renderer.thumbnail(picture, size, "webp"), "webp");
  });

  app.get("/static/logos/:name{[a-z0-9-]+(_dark)?\\.png}", async (context) => {
    // A slug cannot contain an underscore, so the split is unambiguous: "sony_dark.png" gives
    // "sony" and "_dark", while "sony.png" leaves dark undefined.
    const [, slug = "", dark] = context.req.param("name").match(/^([a-z0-9-]+)(_dark)?\.png$/) ?? [];
    // The prefix sets logos apart from the pictures kept in the same cache, and the dark part
    // keeps the two versions of one logo separate.
    const picture = await renderer.keep(`logo/${slug}/${dark}`, async () => {
      const brand = await findBrand(slug);
      // The dark version ignores the brand's own colour and uses a pale one; without a known brand
      // the light version falls back to a dark slate.
      const colour = dark ? "#f2f4f7" : `#${brand?.hex ?? "26323f"}`;
      const drawing = brand
        ? drawMark({ path: brand.path, colour }, MARK)
        : drawLetter(slug.charAt(0).toUpperCase(), colour, MARK);
      return renderer.vector(drawing, "png");
    });
    return send(context, picture, "png");
  });

  app.put("/temp/:name", async (context) => {
    const imageName = context.req.param("name");
    const acl = context.req.header("x-amz-acl") ?? "";
    // Checked before the body is read, so a request with a wrong signature costs little.
    if (!isSignedUpload(imageName, acl, context.req.query())) {
      return context.text("SignatureDoesNotMatch", 403);
    }
    // Private photos are those of identity papers: an address takes one, as a JPEG.
    const isPrivate = acl === "";
    if (isPrivate && usedAddresses.has(context.req.url)) {
      return context.text("AccessDenied", 403);
    }
    const content = Buffer.from(await context.req.arrayBuffer());
    if (content.length > LARGEST_UPLOAD) {
      return context.text("EntityTooLarge", 413);
    }
    // The format comes from the bytes themselves, not from the content-type header. Bytes that
    // sharp cannot read end up as undefined and are answered with 400.
    const { format } = await loadSharp()(content)
      .metadata()
      .catch(() => ({ format: undefined }));
    if (format === undefined || (isPrivate && format !== "jpeg")) {
      return context.text("InvalidRequest", 400);
    }
    // Recorded only after the checks above, so an upload refused for its size or format leaves its
    // address usable. Public addresses are recorded too but not consulted.
    usedAddresses.add(context.req.url);
    store.uploads.put({
      imageName,
      contentType: context.req.header("content-type") ?? "image/jpeg",
      content: content.toString("base64"),
      isPublic: acl === "public-read",
    });
    return context.body(null, 200);
  });

  app.get("/temp/:name", (context) => {
    const upload = store.uploads.get(context.req.param("name"));
    if (upload === undefined) {
      return context.notFound();
    }
    // Private uploads are stored but not served here; the answer is 403, whereas an unknown name
    // gets 404.
    return upload.isPublic
      ? context.body(new Uint8Array(Buffer.from(upload.content, "base64")), 200, {
          "content-type": upload.contentType,
        })
      : context.text("AccessDenied", 403);
  });

  app.get("/files/:name{[0-9]+\\.pdf}", (context) => {
    const name = context.req.param("name").replace(".pdf", "");
    // The number in the path is the document's, not the ad's. A document marked as lost is
    // answered like one that does not exist.
    const ad = store.ads.find(({ documents }) =>
      documents.some(({ externalID, isLost }) => externalID === name && !isLost),
    );
    if (ad === undefined) {
      return context.notFound();
    }
    const sheet = createSheet([
      "Inspection sheet",
      ad.title.en,
      `Ad ${ad.externalID}`,
      "Engine: good",
      "Gearbox: good",
      "Brakes and tyres: good",
      "Body: light marks on the rear bumper",
    ]);
    return context.body(new Uint8Array(sheet), 200, { "content-type": "application/pdf" });
  });

  return app;
}
