import { ENVIRONMENT, ServicesProvider } from "src/core";
import { system } from "src/platform/system";

type AppFlavor = "ios" | "android" | "huawei";

export function getAppFlavor(): AppFlavor {
  if (system.isIOS) {
    return "ios";
  }
  return ENVIRONMENT.servicesProvider === ServicesProvider.HMS ? "huawei" : "android";
}
