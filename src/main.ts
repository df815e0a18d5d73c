import { showInPhoneFrame } from "src/platform/phoneFrame";
import { offerNewStart } from "src/platform/startFailure";

async function start(): Promise<void> {
  const { runInBrowser } = await import("./app/runInBrowser");
  await runInBrowser();
}

if (!showInPhoneFrame()) {
  start().catch((error: unknown) => {
    offerNewStart();
    throw error;
  });
}
