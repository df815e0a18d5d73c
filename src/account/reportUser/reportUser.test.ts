import { createResource } from "src/api";
import { eventually, startApp } from "src/app/testing";
import { Resource } from "src/core";
import { expect, test } from "vitest";

test("only a report that fails is told of", async () => {
  const app = await startApp({ as: "buyer" });
  const userExternalID = app.person("seller").externalID;
  const report = (comment: string) =>
    app.dispatch(
      createResource(Resource.REPORT_USER, { userExternalID, reportUserTemplate: { reason: "4", comment } }),
    );
  report("Sends spam");
  await eventually(() =>
    expect(app.sandbox.store.complaints.filter(({ aboutID }) => aboutID === userExternalID)).toHaveLength(1),
  );
  report("");
  await eventually(() =>
    expect(app.toasts).toMatchObject([{ type: "error", text2: "There was a problem sending report." }]),
  );
});
