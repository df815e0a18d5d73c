import { FullScreenImage, FullscreenScreenModal, GalleryModal, type RenderPhoto } from "src/generic";
import { useTheme } from "src/kit";
import { useTrackAdGallery } from "src/listing";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { GalleryBottomBar } from "../contact/bottomBars";
import { useSwipeTracking } from "../page/gallery/useSwipeTracking";

const renderPhoto: RenderPhoto = ({ item }) => <FullScreenImage image={item} />;

/** An ad's photos on the whole screen. */
export default function AdGalleryModal() {
  const { ad, images, selectedImageIndex } = useRouteParams(ModalRoutes.AD_GALLERY_MODAL);
  const backgroundColor = useTheme().grey_07_light;
  const { onIndexChange } = useSwipeTracking(useTrackAdGallery(ad).trackScrollEvent, selectedImageIndex);
  return (
    <FullscreenScreenModal accessibilityLabel={ad.title} contentStyle={{ backgroundColor, paddingBottom: 0 }}>
      <GalleryModal
        images={images}
        initialIndex={selectedImageIndex}
        renderItem={renderPhoto}
        onIndexChange={onIndexChange}
      />
      <GalleryBottomBar ad={ad} />
    </FullscreenScreenModal>
  );
}
