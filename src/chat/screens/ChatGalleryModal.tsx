import { FullScreenImage, FullscreenScreenModal, GalleryModal, type RenderPhoto } from "src/generic";
import { useTheme } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import type { ChatImage } from "../types";

const renderImage: RenderPhoto<ChatImage> = ({ item }) => (
  <FullScreenImage image={{ id: 0, url: item.url }} />
);

export default function ChatGalleryModal() {
  const { images, selectedImageIndex } = useRouteParams(ModalRoutes.CHAT_GALLERY_MODAL);
  return (
    <FullscreenScreenModal contentStyle={{ backgroundColor: useTheme().grey_07_light }}>
      <GalleryModal images={images} initialIndex={Math.max(0, selectedImageIndex)} renderItem={renderImage} />
    </FullscreenScreenModal>
  );
}
