import { StyleSheet, View } from "react-native";
import type { Attachment } from "src/chatsdk";
import { _, useStore } from "src/core";
import { type Coordinates, FileTypes, FileUtils } from "src/domain";
import { Image, MapPlaceholder, Marker, openLink } from "src/generic";
import { Icon, Text, Touchable } from "src/kit";
import { ModalRoutes, useNavigateToMap, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { getChatSDK } from "../../client";
import { toWebAddress } from "../../links";
import { useMessageSheet } from "./containers";

/** The room's photos are read at the press, so that no row depends on them. */
function useNavigateToChatGallery(messageXID: string, url: string) {
  const store = useStore();
  const navigation = useNavigation();
  return () => {
    const images = getChatSDK()
      .selectActiveRoomImages(store.getState())
      .filter(({ messageFields }) => !messageFields?.isUnsent)
      .flatMap(
        ({ xid, content }) => content.images?.map((image) => ({ messageXID: xid, url: image.url })) ?? [],
      );
    const selectedImageIndex = images.findIndex(
      (image) => image.messageXID === messageXID && image.url === url,
    );
    navigation.navigate(ModalRoutes.CHAT_GALLERY_MODAL, {
      images: images.length > 0 ? images : [{ messageXID, url }],
      selectedImageIndex,
    });
  };
}

export function ImageMessage({ messageXID, image }: { messageXID: string; image: Attachment }) {
  return (
    <Touchable
      testID="imageMessage"
      accessibilityLabel={_("Photo")}
      style={styles.frame}
      onPress={useNavigateToChatGallery(messageXID, image.url)}
      onLongPress={useMessageSheet()}
    >
      <Image source={image.url} resizeMode="contain" style={styles.picture} />
    </Touchable>
  );
}

function getIconName(name?: string) {
  const type = FileUtils.getFileType(name);
  if (type === FileTypes.PDF) {
    return Icons.PDF;
  }
  return type === FileTypes.TEXT ? Icons.TEXT : Icons.DOCX;
}

export function FileMessage({ file }: { file: Attachment }) {
  // The device refuses the empty address, and the person is told so.
  const open = () => openLink(toWebAddress(file.url) ?? "");
  return (
    <Touchable testID="fileMessage" style={styles.file} onPress={open} onLongPress={useMessageSheet()}>
      <Icon name={getIconName(file.name)} width={Dimensions.actionIcon} height={Dimensions.actionIcon} />
      <Text category="p2" style={styles.fileName}>
        {file.name || _("File")}
      </Text>
    </Touchable>
  );
}

export function LocationMessage({ location }: { location: Coordinates }) {
  const openMap = useNavigateToMap();
  const title = _("Shared location");
  return (
    <View style={styles.frame}>
      <View aria-hidden style={styles.picture}>
        <MapPlaceholder centerCoordinates={location}>
          <Marker coordinates={location} />
        </MapPlaceholder>
      </View>
      <Touchable
        testID="locationMessage"
        accessibilityLabel={title}
        focusInside
        style={StyleSheet.absoluteFill}
        onPress={() => openMap({ title, location })}
        onLongPress={useMessageSheet()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { margin: Dimensions.elementSpacing, marginBottom: 0, borderRadius: 12, overflow: "hidden" },
  picture: { width: 200, height: 200 },
  file: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    minHeight: 44,
    paddingTop: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.secondarySpacing,
  },
  fileName: { flexShrink: 1 },
});
