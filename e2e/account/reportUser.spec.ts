import { expect, findPerson, test } from "../fixtures";
import { heard } from "../listening/hear";
import { press, text } from "./steps";

test("a seller is reported with a reason and a comment, which outlast a failure", async ({
  page,
  sandbox,
  start,
}) => {
  const { externalID } = findPerson(sandbox, "seller");
  await start({ as: "buyer", link: `/profile/${externalID}` });
  await press(page, "menuMoreTrigger", "reportUserButton", "submitButton");
  await expect(text(page, "Please select a reason and enter a valid comment.")).toBeVisible();

  await page.getByRole("radio", { name: "Spam" }).click();
  await page.getByRole("textbox", { name: "Comment" }).fill("Sends the same offer daily");
  const blocking = page.getByRole("alertdialog", { name: "Do you want to block this user?" });
  sandbox.switches.addRule({ action: "fail", status: 500, path: "/complaint", times: 1 });
  await press(page, "submitButton");
  await blocking.getByText("No").click();
  await expect(text(page, "There was a problem sending report.")).toBeVisible();
  await press(page, "menuMoreTrigger", "reportUserButton");
  await expect(page.getByRole("textbox", { name: "Comment" })).toHaveValue("Sends the same offer daily");
  await press(page, "submitButton");
  await expect(page.getByRole("radio", { name: "Spam" })).toBeHidden();
  await blocking.getByText("Yes").click();
  await press(page, "menuMoreTrigger");
  await expect(text(page, "Unblock user")).toBeVisible();
  await expect
    .poll(() => sandbox.store.complaints.filter(({ aboutID }) => aboutID === externalID))
    .toMatchObject([{ template: { reason: "4", comment: "Sends the same offer daily" } }]);
  await expect.poll(() => heard(page)).toContain("You have successfully reported the user.");
});
