import { Image, type ImageContentFit, type ImageSource } from "expo-image";
import { useState } from "react";
import type { ImageStyle, StyleProp } from "react-native";
import type { ImageResizeMode, ImageViewComponent } from "./types.ts";

export type * from "./types.ts";

const fits: Record<ImageResizeMode, ImageContentFit> = {
  cover: "cover",
  contain: "contain",
  stretch: "fill",
  center: "none",
};

export const ImageView: ImageViewComponent = ({
  source,
  fallback,
  style,
  resizeMode = "cover",
  onLoad,
  onError,
  ...props
}) => {
  const [lost, setLost] = useState<typeof source>();
  const isLost = lost === source;
  const fail = () => {
    setLost(source);
    onError?.();
  };
  return (
    <Image
      {...props}
      source={(isLost ? fallback : source) as string | ImageSource}
      style={style as StyleProp<ImageStyle>}
      recyclingKey={typeof source === "string" ? source : undefined}
      contentFit={fits[resizeMode]}
      cachePolicy="disk"
      accessible={props.accessibilityLabel !== undefined}
      onLoad={isLost ? undefined : () => onLoad?.()}
      onError={isLost ? undefined : fail}
    />
  );
};
