import "./src/platform/randomSource/index.native";
import { registerRootComponent } from "expo";
import { Root } from "./src/app/entry";

// The projects that Expo generates start the root under a name of their own.
registerRootComponent(Root);
