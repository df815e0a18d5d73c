import type { ImageStyle } from "react-native";
import { ImageView } from "src/platform/imageView";
import type { ResolvedParameters } from "../provider/componentStyles";
import { useComponentStyles } from "../provider/context";
import type { AvatarProps } from "../types";

function createStyle({ roundCoefficient, width, height }: ResolvedParameters): ImageStyle {
  const size = { width: Number(width), height: Number(height) };
  return { ...size, borderRadius: size.height * Number(roundCoefficient) };
}

export function Avatar({ shape, size, style, ...props }: AvatarProps) {
  const image = useComponentStyles("Avatar", { variants: { shape, size } }, createStyle);
  return <ImageView {...props} style={[image, style]} />;
}
