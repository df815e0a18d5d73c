import { Image, type ImageContentFit, type ImageSource } from "expo-image";
import { useEffect, useState } from "react";
import type { ImageStyle, StyleProp } from "react-native";
import { askAgain } from "../askAgain";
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
  const isFile = typeof source === "string" && source.startsWith("file:");
  useEffect(() => {
    if (!isLost || typeof source !== "string" || isFile) {
      return;
    }
    const ask = () => void Image.prefetch(source, "disk").then((isFound) => isFound && setLost(undefined));
    return askAgain(ask);
  }, [isLost, source, isFile]);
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
      // A copy would outlast the file, as of a photo of identity papers.
      cachePolicy={isFile ? "none" : "disk"}
      accessible={props.accessibilityLabel !== undefined}
      onLoad={isLost ? undefined : () => onLoad?.()}
      onError={isLost ? undefined : fail}
    />
  );
};
