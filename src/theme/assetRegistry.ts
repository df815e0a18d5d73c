import type { ImageSourcePropType } from "react-native";
import type { AssetImageKey } from "./types";

/** A parsed animation document. */
type AnimationSource = object;
export type AssetSource = ImageSourcePropType | AnimationSource;
export type ImageMap = Readonly<Partial<Record<AssetImageKey, AssetSource>>>;

export const AssetRegistry = new Map<string, AssetSource>();

export function loadAssets(images: ImageMap): typeof AssetRegistry {
  for (const [key, source] of Object.entries(images)) {
    AssetRegistry.set(key, source);
  }
  return AssetRegistry;
}

export function getAssetImageSource(key: string): AssetSource | undefined {
  return AssetRegistry.get(key);
}
