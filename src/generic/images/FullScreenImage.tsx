import { memo, useCallback } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { Dimensions } from "src/theme";
import { useEnableScroll } from "../layout";
import { GalleryImage } from "./GalleryImage";
import type { GalleryPhoto } from "./types";
import { Zoomable } from "./Zoomable";

interface FullScreenImageProps {
  image: GalleryPhoto;
}

const size = { width: Dimensions.screenWidth, height: Math.floor(Dimensions.screenHeight * 0.8) };

/** A photo that can be zoomed; while it is, the photos around it can't be swiped. */
export const FullScreenImage = memo(function FullScreenImage({ image }: FullScreenImageProps) {
  const enableScroll = useEnableScroll();
  const onZoomed = useCallback((isZoomed: boolean) => enableScroll(!isZoomed), [enableScroll]);
  return (
    <Zoomable {...size} onZoomed={onZoomed}>
      <GalleryImage
        item={image}
        isZoomable
        resizeMode="contain"
        style={styles.photo}
        accessibilityLabel={_("Photo")}
      />
    </Zoomable>
  );
});

const styles = StyleSheet.create({ photo: size });
