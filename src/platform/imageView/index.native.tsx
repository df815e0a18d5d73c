import { Image, type ImageContentFit, type ImageSource } from "expo-image";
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
  style,
  resizeMode = "cover",
  onLoad,
  onError,
  ...props
}) => (
  <Image
    {...props}
    source={source as string | ImageSource}
    style={style as StyleProp<ImageStyle>}
    recyclingKey={typeof source === "string" ? source : undefined}
    contentFit={fits[resizeMode]}
    cachePolicy="disk"
    accessible={props.accessibilityLabel !== undefined}
    onLoad={onLoad && (() => onLoad())}
    onError={onError && (() => onError())}
  />
);
