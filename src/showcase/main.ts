import { playDeviceScheme } from "./deviceScheme";
import { readSettings } from "./settings";

playDeviceScheme();
void import("./start").then(({ startShowcase }) => startShowcase(readSettings()));
