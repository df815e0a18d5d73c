import { expect, test } from "./fixtures.ts";

test("starts", async ({ page }) => {
  page.on("console", (m) => console.log(m.text()));
  page.on("pageerror", (m) => console.log(m));
  await page.goto("/");
  expect(await page.evaluate(() => window.services.system)).toMatchObject({ os: "android" });
  page.evaluate(() => window.services.alerts.alert("Delete this ad?", "It can't be brought back. Buyers who saved it will no longer see it.", [{text:"Cancel", style:"cancel"},{text:"Delete", style:"destructive"}], {cancelable: true}));
  await page.waitForTimeout(400);
  await page.screenshot({ path: "/tmp/shot1.png" });
});
