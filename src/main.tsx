import { showInPhoneFrame } from "src/platform/phoneFrame";

async function start(): Promise<void> {
  const [{ AppRegistry }, { APP_NAME }, { isHeadlessLaunch }] = await Promise.all([
    import("react-native"),
    import("./app/entry"),
    import("src/platform/push"),
  ]);
  const rootTag = document.getElementById("root");
  AppRegistry.runApplication(APP_NAME, { rootTag, initialProps: { isHeadless: isHeadlessLaunch() } });
}

if (!showInPhoneFrame()) {
  void start();
}
