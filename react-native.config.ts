import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";

/** Pods may be installed again in a shell without the settings, so the generated project says whether it uses Google's kit. */
const pods = join(__dirname, "ios/Podfile.properties.json");
const hasFirebaseKit =
  existsSync(pods) && Boolean(JSON.parse(readFileSync(pods, "utf8"))["ios.useFrameworks"]);

// Only iOS needs Google's messaging kit, for its token, and the kit ends the app when it has no services file.
const platforms = hasFirebaseKit ? { android: null } : { android: null, ios: null };

export default {
  dependencies: {
    "@react-native-firebase/app": { platforms },
    "@react-native-firebase/messaging": { platforms },
  },
};
