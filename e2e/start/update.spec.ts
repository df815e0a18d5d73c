import { cp, mkdtemp, readdir, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { serveBuild } from "../../sandbox/page.ts";
import { startSandbox } from "../../sandbox/server.ts";
import { BUILD, expect, test } from "../fixtures";
import { shown } from "../helpers";

/** The same code under new names, as every build names its scripts anew. */
async function copyAsNextBuild(folder: string): Promise<void> {
  await cp(BUILD, folder, { recursive: true, filter: (file) => !file.endsWith(".br") });
  const rename = (text: string) => text.replace(/-([\w-]{8})\.js\b/g, "-$1.next.js");
  const files = await readdir(folder, { recursive: true });
  await Promise.all(
    files
      .filter((file) => /\.(js|html)$/.test(file))
      .map(async (file) => {
        const text = await readFile(join(folder, file), "utf8");
        await rm(join(folder, file));
        await writeFile(join(folder, rename(file)), rename(text));
      }),
  );
}

test("after an update an open page gets the screens that it lacks from the new build", async ({ page }) => {
  const folder = await mkdtemp(join(tmpdir(), "next-build-"));
  await copyAsNextBuild(folder);
  let answerPage = serveBuild(BUILD);
  const sandbox = await startSandbox({ page: () => (request, response) => answerPage(request, response) });
  await page.goto(sandbox.origin);
  await expect(shown(page, "loginButtonEmail")).toBeVisible();

  answerPage = serveBuild(folder);
  await shown(page, "loginButtonEmail").click();
  await expect(page.getByPlaceholder("Enter email")).toBeVisible();
  expect(await page.locator("script[type=module]").getAttribute("src")).toContain(".next.js");
  await page.goBack();
  await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();

  await sandbox.close();
  await rm(folder, { recursive: true });
});
