/*
 * Measures whether the ad form stays quick while twenty photos of 4000 by 3000 are sent in. One
 * picture is made and picked twenty times under different names. Typing goes on in the description
 * until the sandbox has listed twenty PUT requests, and then the elapsed time and the long tasks
 * are printed.
 */
import type { Browser } from "@playwright/test";
import sharp from "sharp";
import { openForm, pickPhotos, shown } from "../../e2e/posting/seller.ts";
import { signIn } from "../../e2e/signIn.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { phone, print } from "./print.ts";
import { watchLongTasks } from "./watch.ts";

const PHOTOS = 20;
const CAMERA = { width: 4000, height: 3000 };

/** Types into the ad form for as long as twenty camera photos are being reduced and sent. */
export async function measurePosting(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  // Noise gives the JPEG detail to hold, which one flat colour would not.
  const grain = {
    width: 400,
    height: 300,
    channels: 3,
    background: "teal",
    noise: { type: "gaussian", mean: 128, sigma: 30 },
  } as const;
  const buffer = await sharp(await sharp({ create: grain }).png().toBuffer())
    .resize(CAMERA)
    .jpeg({ quality: 70 })
    .toBuffer();
  const page = await browser.newPage(phone);
  await signIn(page, sandbox);
  await page.goto(sandbox.origin);
  await openForm(page, sandbox, "cars-for-sale");
  await pickPhotos(
    page,
    Array.from({ length: PHOTOS }, (_, index) => ({ name: `${index}.jpg`, mimeType: "image/jpeg", buffer })),
  );
  await shown(page, "draggableFlatList").waitFor();
  await shown(page, "field-description").getByRole("textbox").focus();
  const readLongTasks = await watchLongTasks(page);
  const start = performance.now();
  // The uploads are counted between sentences. One has 26 keys at 40 ms, so the time may run about
  // a second over.
  while (sandbox.requests.list("/temp/").filter(({ method }) => method === "PUT").length < PHOTOS) {
    await page.keyboard.type("Typed while photos go up. ", { delay: 40 });
  }
  const tasks = await readLongTasks();
  print("Twenty large photos are sent in", Math.round(performance.now() - start), " ms");
  print("Tasks over 50 ms while typing beside them", tasks.length, "", 0);
  print("The longest of those", Math.round(Math.max(0, ...tasks)), " ms", 50);
  await page.close();
}
