import { addTestID, computeImageURL, type ThumbnailSize } from "src/core";
import type { ImageData } from "src/domain";
import { Image } from "src/generic";
import { useThemedStyles } from "src/kit";
import { createFrameStyles } from "../frameStyles";

interface PhotoProps {
  photo: ImageData | undefined;
  size?: ThumbnailSize;
}

/** Fills the room that it is given. */
export function CoverPhoto({ photo, size }: PhotoProps) {
  const frame = useThemedStyles(createFrameStyles);
  return <Image source={computeImageURL(photo, { size })} style={frame.photo} {...addTestID("coverImage")} />;
}
