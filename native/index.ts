import type { ConfigPlugin } from "expo/config-plugins";
import { withAndroidCode } from "./android/plugin.ts";
import { withIOSCode } from "./ios/plugin.ts";

/** Adds our native code to the projects that `expo prebuild` generates. */
export const withNativeCode: ConfigPlugin = (config) => withIOSCode(withAndroidCode(config));
