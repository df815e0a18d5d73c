import { expect, test } from "vitest";
import { files } from "./index.ts";
import { toFileURL } from "./paths.ts";

test("a file answers to its path and to its address", async () => {
  const path = `${files.documentsFolder}/invoice.pdf`;
  await files.write(`file://${path}`, new Blob(["%PDF"], { type: "application/pdf" }));
  expect(await files.exists(path)).toBe(true);
  expect(await files.stat(path)).toEqual({ path, size: 4, type: "application/pdf" });
  expect(await (await files.read(`file://${path}`)).text()).toBe("%PDF");
});

test("moving and removing leave nothing behind", async () => {
  await files.write("/cache/one", "1");
  await files.move("/cache/one", "file:///cache/one");
  expect(await files.exists("/cache/one")).toBe(true);
  await files.move("/cache/one", "/cache/two");
  expect(await files.exists("/cache/one")).toBe(false);
  await files.remove("/cache/two");
  await expect(files.stat("/cache/two")).rejects.toThrow("No such file: /cache/two");
});

test("a start leaves downloaded invoices, a logout doesn't", async () => {
  const [photo, invoice, other] = ["/cache/photo.jpg", "/documents/#42.pdf", "/documents/other"] as const;
  const findLeft = async () => {
    const areThere = await Promise.all([photo, invoice, other].map(files.exists));
    return [photo, invoice, other].filter((_, index) => areThere[index]);
  };
  await Promise.all([photo, invoice, other].map((path) => files.write(path, "private")));
  await files.removeLeftovers();
  expect(await findLeft()).toEqual([invoice, other]);
  await files.removeAll();
  expect(await findLeft()).toEqual([other]);
});

test("a name with the signs of an address stays a name", () => {
  const { pathname } = new URL(toFileURL("/my%20documents/#42?.pdf"));
  expect(decodeURIComponent(pathname)).toBe("/my documents/#42?.pdf");
});
