import { presetDevice } from "../device/presetDevice";
import { expect, test } from "../fixtures";
import { openShowcase } from "../showcase";

test.use({ permissions: ["camera", "microphone"] });

test("a photo is taken, shown, zoomed and uploaded", async ({ page, sandbox }) => {
  await openShowcase(page, "Devices");
  await page.getByRole("button", { name: "Take a photo" }).click();
  await page.getByRole("button", { name: "Take photo" }).click();
  const photo = page.getByRole("img", { name: "Photo on the device" });
  await expect(photo).toHaveJSProperty("complete", true);
  const size = await photo.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);
  await expect(page.getByText(size.join(" × "))).toBeVisible();

  await page.getByRole("button", { name: "Upload" }).click();
  const uploaded = page.getByRole("img", { name: "Uploaded photo" });
  await expect(uploaded).toHaveJSProperty("naturalWidth", size[0]);
  expect(sandbox.store.uploads.all().map(({ contentType, isPublic }) => [contentType, isPublic])).toEqual([
    ["image/jpeg", true],
  ]);

  await page.getByRole("button", { name: "Zoom" }).click();
  const zoomed = page.getByRole("img", { name: "Photo", exact: true });
  const width = async () => Math.round((await zoomed.boundingBox())?.width ?? 0);
  await expect.poll(width).toBe(390);
  const box = await zoomed.boundingBox();
  await page.mouse.dblclick(195, (box?.y ?? 0) + 200);
  await expect.poll(width).toBe(780);
});

test("the app's camera waits until it shows something, and takes one photo for quick presses", async ({
  page,
}) => {
  await openShowcase(page, "Devices");
  await page.evaluate(() => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      await new Promise((resolve) => setTimeout(resolve, 500));
      return open(wanted);
    };
  });
  await page.getByRole("button", { name: "Camera of the app" }).click();
  const shutter = page.getByRole("button", { name: "Take photo" });
  const photos = page.getByRole("img", { name: "Captured photo" });
  await shutter.click({ clickCount: 3 });
  await expect(photos).toHaveCount(1);
  await page.waitForTimeout(800);
  await shutter.click();
  await expect(photos).toHaveCount(2);
});

test("the app's camera says when another program keeps it from starting", async ({ page }) => {
  await openShowcase(page, "Devices");
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      throw new DOMException("Could not start video source", "NotReadableError");
    };
  });
  await page.getByRole("button", { name: "Camera of the app" }).click();
  await expect(page.getByText("The camera can't be used right now.")).toBeVisible();
});

test("a voice note is recorded and played with its slider", async ({ page }) => {
  await openShowcase(page, "Devices");
  await page.getByRole("button", { name: "Record" }).click();
  // A busy machine is late to see it, and to press.
  await expect(page.getByRole("button", { name: /^Stop recording \(00:0[3-9]\)/ })).toBeVisible();
  await page.getByRole("button", { name: /Stop recording/ }).click();
  // The recorder may lose the last moment.
  await expect(page.getByText(/00:0[2-9] \/ 00:0[2-9]/)).toBeVisible();

  const slider = page.getByRole("slider", { name: "Position" });
  const position = async () => Number(await slider.getAttribute("aria-valuenow"));
  await page.getByRole("button", { name: "Play" }).click();
  await expect.poll(position).toBeGreaterThan(0.1);
  const box = await slider.boundingBox();
  const [x, y] = [(box?.x ?? 0) + (box?.width ?? 0) * 0.7, (box?.y ?? 0) + (box?.height ?? 0) / 2];
  await page.mouse.move(x - 30, y);
  await page.mouse.down();
  await page.mouse.move(x, y, { steps: 3 });
  await expect(page.getByText(/00:0[1-6] \/ 00:0[2-9]/)).toBeVisible();
  await page.mouse.up();
  expect(await position()).toBeGreaterThan(0.6);
  await expect(page.getByRole("button", { name: "Play" })).toBeVisible();
  expect(await position()).toBe(1);

  const lostSound = page.getByRole("switch", { name: "A sound that is lost" });
  await lostSound.click();
  await expect(page.getByText("Failed")).toBeVisible();
  await lostSound.click();
  await expect(page.getByText(/00:0[2-9] \/ 00:0[2-9]/)).toBeVisible();
  expect(await position()).toBe(0);
});

test("refused, limited and blocked permissions, and a missing camera, lead to different places", async ({
  page,
}) => {
  const choosePhotos = page.getByRole("button", { name: "Choose photos" });
  const settingsPrompt = page.getByRole("heading", { name: "Gallery permissions not provided" });
  await presetDevice(page, { permissions: { photos: "blocked", camera: "blocked" } });
  await openShowcase(page, "Devices");
  await choosePhotos.click();
  await expect(settingsPrompt).toBeVisible();

  await page.evaluate(() => window.device.setPermission("photos", "denied"));
  await openShowcase(page, "Devices");
  await choosePhotos.click();
  await page.getByRole("button", { name: "Don't allow" }).click();
  await expect(choosePhotos).toBeVisible();
  await expect(settingsPrompt).toHaveCount(0);

  await page.evaluate(() => window.device.setPermission("photos", "limited"));
  await openShowcase(page, "Devices", "&platform=ios");
  const chooser = page.waitForEvent("filechooser");
  await choosePhotos.click();
  expect((await chooser).isMultiple()).toBe(true);

  await page.getByRole("button", { name: "Camera of the app" }).click();
  await expect(page.getByText("Please provide camera permissions")).toBeVisible();
  await page.getByRole("button", { name: "Back" }).click();
  await expect(choosePhotos).toBeVisible();

  await page.evaluate(() => {
    navigator.mediaDevices.enumerateDevices = async () => [];
  });
  await page.getByRole("button", { name: "Camera of the app" }).click();
  await expect(page.getByText("There is no camera on this device.")).toBeVisible();
});

test("only small documents of known types are taken", async ({ page }) => {
  const limit = 2 * 1024 * 1024;
  await openShowcase(page, "Devices");
  const pick = async (name: string, mimeType: string, size: number) => {
    const chooser = page.waitForEvent("filechooser");
    await page.getByRole("button", { name: "Choose a document" }).click();
    await (await chooser).setFiles({ name, mimeType, buffer: Buffer.alloc(size) });
  };
  await pick("plan.zip", "application/zip", limit + 1);
  await expect(page.getByText("Maximum file size is 2 MB")).toBeVisible();
  await pick("plan.zip", "application/zip", 10);
  await expect(page.getByText("Unsupported file")).toBeVisible();
  await pick("plan.pdf", "application/pdf", limit);
  await expect(page.getByText(`plan.pdf, ${limit} bytes`)).toBeVisible();
});
