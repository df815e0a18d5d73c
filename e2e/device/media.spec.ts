import type { Page } from "@playwright/test";
import sharp from "sharp";
import { expect, test } from "./fixtures.ts";
import { presetDevice } from "./presetDevice.ts";

test.use({ permissions: ["camera", "microphone", "geolocation"] });

const sizeOf = async (path: string) => {
  const picture = await createImageBitmap(await window.services.files.read(path));
  return { width: picture.width, height: picture.height };
};

test("a photo from the camera is in the file store after a reload", async ({ page }) => {
  await page.goto("/");
  await page.evaluate(() => window.services.showCamera());
  await expect
    .poll(() => page.locator("video").evaluate((video: HTMLVideoElement) => video.videoWidth))
    .toBeGreaterThan(0);
  await page.getByRole("button", { name: "Shoot" }).click();
  await expect(page.locator("output")).toHaveText(/^\/cache\/.+\.jpg$/);
  const path = await page.locator("output").innerText();

  await page.reload();
  const file = await page.evaluate((photo) => window.services.files.stat(photo), path);
  expect(file.type).toBe("image/jpeg");
  expect(file.size).toBeGreaterThan(5_000);
  const { width, height } = await page.evaluate(sizeOf, path);
  const resized = await page.evaluate(
    (photo) => window.services.imageResizer.resize(photo, 400, 300, 80),
    path,
  );
  expect(resized).toMatch(/^file:\/\//);
  const small = await page.evaluate(sizeOf, resized);
  expect(small.width <= 400 && small.height <= 300).toBe(true);
  expect(small.width / small.height).toBeCloseTo(width / height, 1);
});

test("the picker's camera can be used, cancelled and refused", async ({ page }) => {
  await page.goto("/");
  const shoot = () =>
    page.evaluate(() =>
      window.services.imagePicker.openCamera({ cropInCircle: true }).catch(({ code }) => code),
    );
  const photo = shoot();
  await page.getByRole("button", { name: "Take photo" }).click();
  await page.getByRole("slider", { name: "Zoom" }).fill("2");
  await page.getByRole("button", { name: "Choose" }).click();
  const { width, height, size } = await photo;
  expect(width).toBe(height);
  expect(size).toBeGreaterThan(1_000);

  const cancelled = shoot();
  await page.getByRole("button", { name: "Take photo" }).waitFor();
  await page.goBack();
  expect(await cancelled).toBe("E_PICKER_CANCELLED");

  const pulledOut = shoot();
  await page.getByRole("button", { name: "Take photo" }).waitFor();
  await page.locator("video").evaluate((preview: HTMLVideoElement) => {
    (preview.srcObject as MediaStream).getTracks()[0]?.dispatchEvent(new Event("ended"));
  });
  expect(await pulledOut).toBe("E_CAMERA_IS_NOT_AVAILABLE");

  await presetDevice(page, { permissions: { camera: "blocked" } });
  await page.reload();
  expect(await shoot()).toBe("E_PICKER_NO_CAMERA_PERMISSION");
});

test("pictures and documents come from the file dialog", async ({ page }) => {
  await page.goto("/");
  const picture = await sharp({ create: { width: 2, height: 1, channels: 3, background: "teal" } })
    .png()
    .toBuffer();
  const choose = async (chosen: { name: string; mimeType: string; buffer: Buffer }[]) => {
    const dialog = await page.waitForEvent("filechooser");
    await dialog.setFiles(chosen);
  };
  const [, { images, failure }] = await Promise.all([
    choose(
      ["one", "torn", "two", "three"].map((name) => ({
        name: `${name}.png`,
        mimeType: "image/png",
        buffer: name === "torn" ? picture.subarray(0, 20) : picture,
      })),
    ),
    page.evaluate(async () => {
      const picked = await window.services.imagePicker.openGallery({ multiple: true, maxFiles: 3 });
      return { images: picked.images, failure: picked.failure?.code };
    }),
  ]);
  expect(failure).toBe("NO_IMAGE_DATA_FOUND");
  expect(images).toMatchObject([
    {
      filename: "one.png",
      width: 2,
      height: 1,
      size: picture.length,
      path: expect.stringMatching(/^file:\/\//),
    },
    { filename: "two.png" },
  ]);
  const [, document] = await Promise.all([
    choose([{ name: "offer.pdf", mimeType: "application/pdf", buffer: Buffer.from("%PDF") }]),
    page.evaluate(() => window.services.documentPicker.pick({ types: ["application/pdf"] })),
  ]);
  expect(document).toMatchObject({ name: "offer.pdf", type: "application/pdf", size: 4 });
});

test("a recording can be played back", async ({ page }) => {
  await page.goto("/");
  const sound = await page.evaluate(async () => {
    const { audioRecorder, audioPlayer, files } = window.services;
    const settings = { bitRate: 128_000, channels: 2, sampleRate: 44_100, quality: "high" } as const;
    const recorder = audioRecorder.create("voice-1.aac", settings);
    await recorder.prepare();
    await recorder.start();
    const start = performance.now();
    await new Promise((resolve) => setTimeout(resolve, 1_200));
    const spoken = (performance.now() - start) / 1000;
    await recorder.stop();
    const file = await files.stat(`${files.documentsFolder}/voice-1.aac`);
    const player = await audioPlayer.load(file.path);
    const duration = await player.duration;
    player.seek(duration - 0.3);
    await new Promise<unknown>((resolve) => player.play(resolve));
    const end = await player.getPosition();
    player.release();
    return { file, spoken, duration, end };
  });
  expect(sound.file.type).toMatch(/^audio\//);
  expect(sound.duration).toBeCloseTo(sound.spoken, 0);
  expect(sound.end.isPlaying).toBe(false);
  expect(sound.end.seconds).toBeCloseTo(sound.duration, 0);
});

test("what was heard before the microphone went away can still be sent, also in Safari", async ({ page }) => {
  await page.goto("/");
  const size = await page.evaluate(async () => {
    // Safari's last part comes empty then.
    const listen = MediaRecorder.prototype.addEventListener;
    MediaRecorder.prototype.addEventListener = function (this: MediaRecorder, type: string, listener: never) {
      const hear = (event: Event) => {
        if (type !== "dataavailable" || this.state === "recording") {
          (listener as (event: Event) => void)(event);
        }
      };
      listen.call(this, type, hear);
    };
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    let microphone: MediaStream | undefined;
    mediaDevices.getUserMedia = async (wanted) => {
      microphone = await open(wanted);
      return microphone;
    };
    const { audioRecorder, files } = window.services;
    const settings = { bitRate: 128_000, channels: 2, sampleRate: 44_100, quality: "high" } as const;
    const recorder = audioRecorder.create("voice-3.aac", settings);
    await recorder.prepare();
    await recorder.start();
    await new Promise((resolve) => setTimeout(resolve, 1_500));
    for (const track of microphone?.getTracks() ?? []) {
      track.stop();
    }
    await recorder.stop();
    return (await files.stat(`${files.documentsFolder}/voice-3.aac`)).size;
  });
  expect(size).toBeGreaterThan(20_000);
});

test("a recorder that is given up while the microphone opens lets go of it", async ({ page }) => {
  await page.goto("/");
  const states = await page.evaluate(async () => {
    const opened: MediaStream[] = [];
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      opened.push(stream);
      return stream;
    };
    const settings = { bitRate: 128_000, channels: 2, sampleRate: 44_100, quality: "high" } as const;
    const recorder = window.services.audioRecorder.create("voice-2.aac", settings);
    const prepared = recorder.prepare();
    recorder.destroy();
    await prepared;
    return opened.flatMap((stream) => stream.getTracks()).map(({ readyState }) => readyState);
  });
  expect(states).toEqual(["ended"]);
});

test("what a run has picked is gone after the next start, but not while another page needs it", async ({
  page,
  context,
}) => {
  const start = (phone: Page) =>
    phone.evaluate(async () => {
      await window.services.files.removeLeftovers();
    });
  const findFiles = () =>
    page.evaluate(() =>
      Promise.all(
        ["/cache/photo.jpg", "/documents/invoice.pdf"].map((path) => window.services.files.exists(path)),
      ),
    );
  await page.goto("/");
  await start(page);
  await page.evaluate(async () => {
    await window.services.files.write("/cache/photo.jpg", "photo");
    await window.services.files.write("/documents/invoice.pdf", "invoice");
  });
  const other = await context.newPage();
  await other.goto("/");
  await start(other);
  expect(await findFiles()).toEqual([true, true]);
  await other.close();
  await page.reload();
  await start(page);
  expect(await findFiles()).toEqual([false, true]);
});
