import type { ComponentType } from "react";
import type { ImageSourcePropType, StyleProp, ViewStyle } from "react-native";

export type ImageResizeMode = "cover" | "contain" | "stretch" | "center";

export interface ImageViewProps {
  /** A web address, a "file://" address, or a picture that comes with the app. */
  source: string | ImageSourcePropType;
  /** Stands in for a picture that can't be shown. */
  fallback?: string | ImageSourcePropType;
  resizeMode?: ImageResizeMode;
  /** Keeps more detail than the picture's size on the screen asks for. */
  isZoomable?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Names the picture for screen readers; without it the picture is decoration. */
  accessibilityLabel?: string;
  testID?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** Shows a picture and keeps downloaded ones. While it loads, its box stays empty. */
export type ImageViewComponent = ComponentType<ImageViewProps>;
