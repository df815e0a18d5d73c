import type { AssetImage } from "./assetImage";
import type { Icons } from "./icons";
import type { lightTheme } from "./tokens/vendoro";

export type ThemeToken = keyof typeof lightTheme;
export type IconName = (typeof Icons)[keyof typeof Icons];
export type AssetImageKey = (typeof AssetImage)[keyof typeof AssetImage];
