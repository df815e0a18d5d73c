import { expect, test } from "@jest/globals";
import { press, pressText, see, startAs } from "./person";

test("an agency's owner opens the business tool", async () => {
  const errors = await startAs("samer.karam@example.com");
  await press("protool");
  await pressText("Agency Ads");
  await see(/^Active/);
  expect(errors()).toEqual([]);
});
