import { showInPhoneFrame } from "src/platform/phoneFrame";

async function start(): Promise<void> {
  const { runInBrowser } = await import("./app/runInBrowser");
  await runInBrowser();
}

if (!showInPhoneFrame()) {
  start().catch((error: unknown) => {
    // The page itself says what to do, as there is no app yet.
    document.getElementById("splash")?.classList.add("failed");
    throw error;
  });
}
