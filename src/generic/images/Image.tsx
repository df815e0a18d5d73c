import { memo } from "react";
import type { ImageSourcePropType } from "react-native";
import { ImageView, type ImageViewProps } from "src/platform/imageView";
import { AssetImage, type AssetSource, getAssetImageSource, useIsDarkMode } from "src/theme";

interface ImageProps extends Omit<ImageViewProps, "source" | "fallback"> {
  /**
   * The key of one of the app's pictures, an address, or a packaged picture. Nothing, and an address that fails, show the
   * "no image" picture.
   */
  source?: string | ImageSourcePropType | null;
}

/** The registry also holds animations, which are no pictures. */
const isPicture = (asset: AssetSource | undefined): asset is ImageSourcePropType =>
  typeof asset === "number" || (typeof asset === "object" && (Array.isArray(asset) || "uri" in asset));

function resolve(source: ImageProps["source"]): string | ImageSourcePropType {
  const wanted = source || AssetImage.NO_IMAGE;
  if (typeof wanted !== "string") {
    return wanted;
  }
  const asset = getAssetImageSource(wanted);
  return isPicture(asset) ? asset : wanted;
}

/** Draws any reference to a picture that the app holds. */
export const Image = memo(function Image({ source, ...props }: ImageProps) {
  // The registry holds other pictures after a change of the colour scheme.
  useIsDarkMode();
  return <ImageView {...props} source={resolve(source)} fallback={resolve(null)} />;
});
