import { showInPhoneFrame } from "src/platform/phoneFrame";

async function start(): Promise<void> {
  const [{ AppRegistry }, { APP_NAME }] = await Promise.all([import("react-native"), import("./app/entry")]);
  const rootTag = document.getElementById("root");
  AppRegistry.runApplication(APP_NAME, { rootTag });
}

if (!showInPhoneFrame()) {
  void start();
}
