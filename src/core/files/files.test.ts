import "src/platform/testing";
import { files } from "src/platform/files";
import { imageResizer } from "src/platform/imageResizer";
import { afterEach, expect, it, vi } from "vitest";
import { resizeImages } from "../images";
import { DownloadFileErrorType, DownloadStatus, downloadFile } from "./download";
import { fs } from "./paths";

afterEach(() => {
  vi.restoreAllMocks();
});

const toFile = "/documents/invoice.pdf";

/** Writes the body and answers the status, as the device's download does. */
const answer = (status: number, body: string) =>
  vi.spyOn(files, "download").mockImplementationOnce(async (download) => {
    await files.write(download.toFile, body);
    return { status };
  });

it("never leaves an error page or half a file where the document belongs", async () => {
  const written = vi.spyOn(files, "write");
  answer(404, "<h1>Not found</h1>");
  expect(await downloadFile({ fromUrl: "https://a", toFile })).toEqual({
    status: DownloadStatus.FAILED,
    error: DownloadFileErrorType.INVALID_REQUEST,
  });
  vi.spyOn(files, "download").mockImplementationOnce(async (download) => {
    await files.write(download.toFile, "%PDF-1.");
    throw new TypeError("Network request failed");
  });
  expect(await downloadFile({ fromUrl: "https://a", toFile })).toMatchObject({
    error: DownloadFileErrorType.INTERNAL_ERROR,
  });
  for (const [path] of written.mock.calls) {
    expect(await files.exists(path)).toBe(false);
  }
  expect(await files.exists(toFile)).toBe(false);

  const download = answer(200, "%PDF-1.7");
  expect(await downloadFile({ fromUrl: "https://a", toFile, token: "t" })).toEqual({
    status: DownloadStatus.SUCCESS,
    error: null,
  });
  expect(await (await files.read(toFile)).text()).toBe("%PDF-1.7");
  expect(download.mock.lastCall?.[0].headers).toEqual({ Authorization: "Bearer t" });
});

it("resizes one photo after the other and keeps the one that cannot be read", async () => {
  let running = 0;
  vi.spyOn(imageResizer, "resize").mockImplementation(async (address) => {
    running += 1;
    expect(running).toBe(1);
    await Promise.resolve();
    running -= 1;
    if (address === "broken") {
      throw new Error("no picture");
    }
    return `small-${address}`;
  });
  const photos = ["a", "broken", "c"].map((url, id) => ({ id, url }));
  expect(await resizeImages(photos, { width: 1, height: 1 })).toEqual([
    { id: 0, url: "small-a" },
    { id: 1, url: "broken" },
    { id: 2, url: "small-c" },
  ]);
});

it("takes paths and addresses apart", () => {
  expect(["a.b.c", ".a", "a"].map(fs.dropExtension)).toEqual(["a.b", "", "a"]);
  expect(["/a/b.c", "b", "a/"].map(fs.getFileNameByPath)).toEqual(["b.c", "b", ""]);
  expect(["file:///a", "/a"].map(fs.getPathByURI)).toEqual(["/a", "/a"]);
  expect(["/a", "file:///a", "file:/a"].map(fs.getURIByPath)).toEqual(["file:///a", "file:///a", "file://a"]);
});
