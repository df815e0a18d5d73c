import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID, computeImageURL, ThumbnailSize } from "src/core";
import { useTheme } from "src/kit";
import type { ImageViewProps } from "src/platform/imageView";
import { Dimensions } from "src/theme";
import { Image } from "./Image";
import type { GalleryPhoto } from "./types";

interface GalleryImageProps
  extends Pick<ImageViewProps, "style" | "resizeMode" | "isZoomable" | "accessibilityLabel"> {
  item: GalleryPhoto;
}

/** Shows the small thumbnail until the sharper one has loaded. */
function Thumbnails({ item, style, resizeMode, accessibilityLabel }: GalleryImageProps) {
  const [isSmallLoaded, setSmallLoaded] = useState(false);
  const [isMediumLoaded, setMediumLoaded] = useState(false);
  return (
    <View style={style} role={accessibilityLabel ? "img" : undefined} aria-label={accessibilityLabel}>
      {isSmallLoaded && (
        <Image
          source={computeImageURL(item, { size: ThumbnailSize.MEDIUM })}
          resizeMode={resizeMode}
          style={[styles.fill, !isMediumLoaded && styles.hidden]}
          onLoad={() => setMediumLoaded(true)}
        />
      )}
      {!isMediumLoaded && (
        <Image
          source={computeImageURL(item, { size: ThumbnailSize.SMALL })}
          resizeMode={resizeMode}
          style={styles.fill}
          onLoad={() => setSmallLoaded(true)}
        />
      )}
    </View>
  );
}

/** One photo of an ad or a chat. */
export function GalleryImage({ item, style, resizeMode = "cover", ...props }: GalleryImageProps) {
  const theme = useTheme();
  const background = resizeMode === "cover" && { backgroundColor: theme["background-basic-color-3"] };
  const photo = { ...props, resizeMode, style: [styles.photo, background, style] };
  return item.id ? (
    <Thumbnails key={item.id} {...photo} item={item} />
  ) : (
    <Image {...photo} {...addTestID("imagePlaceholder")} source={computeImageURL(item)} />
  );
}

const styles = StyleSheet.create({
  photo: { width: Dimensions.screenWidth, height: Dimensions.galleryHeight },
  fill: { position: "absolute", top: 0, bottom: 0, start: 0, end: 0 },
  hidden: { opacity: 0 },
});
