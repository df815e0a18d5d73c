import { Image, type ImageContentFit, type ImageSource } from "expo-image";
import { useEffect, useState } from "react";
import { type ImageStyle, Platform, type StyleProp, StyleSheet, View } from "react-native";
import { askAgain } from "../askAgain";
import type { ImageResizeMode, ImageViewComponent } from "./types.ts";

export type * from "./types.ts";

const fits: Record<ImageResizeMode, ImageContentFit> = {
  cover: "cover",
  contain: "contain",
  stretch: "fill",
  center: "none",
};

if (Platform.OS === "ios") {
  Image.configureCache({ maxMemoryCost: 100 * 1024 * 1024 });
}

export const ImageView: ImageViewComponent = ({
  source,
  fallback,
  style,
  isZoomable,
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
  const isDetailed = isZoomable && Platform.OS === "android";
  const shown = isLost ? fallback : source;
  const picture = (
    <Image
      {...props}
      source={shown as string | ImageSource}
      style={isDetailed ? styles.detailed : (style as StyleProp<ImageStyle>)}
      recyclingKey={typeof source === "string" ? source : undefined}
      contentFit={fits[resizeMode]}
      // A copy would outlast the file, as of a photo of identity papers.
      cachePolicy={isFile ? "none" : "memory-disk"}
      accessible={props.accessibilityLabel !== undefined}
      accessibilityIgnoresInvertColors={typeof shown === "string"}
      onLoad={isLost ? undefined : () => onLoad?.()}
      onError={isLost ? undefined : fail}
    />
  );
  return isDetailed ? <View style={style}>{picture}</View> : picture;
};

const styles = StyleSheet.create({
  // A picture is reduced to its box, which has few dots on cheap phones: this one is twice as large, drawn at half its size.
  detailed: {
    position: "absolute",
    top: "-50%",
    bottom: "-50%",
    start: "-50%",
    end: "-50%",
    transform: [{ scale: 0.5 }],
  },
});
