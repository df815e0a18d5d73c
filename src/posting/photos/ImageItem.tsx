import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID, computeImageURL } from "src/core";
import { type ImageUploadData, ImageUploadState } from "src/domain";
import { Image } from "src/generic";
import { Icon, Spinner, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { IMAGE_ITEM_SIZE } from "./stripLayout";

/** A photo's thumbnail under the state of its upload. */
export const ImageItem = memo(function ImageItem({ photo }: { photo: ImageUploadData }) {
  const theme = useTheme();
  return (
    <View style={[styles.thumbnail, { backgroundColor: theme["background-basic-color-3"] }]}>
      <Image source={computeImageURL(photo)} resizeMode="cover" style={StyleSheet.absoluteFill} />
      {photo.state === ImageUploadState.LOADING && (
        <View style={[styles.overlay, { backgroundColor: theme["color-success-transparent-500"] }]}>
          <Spinner size="small" status="control" />
        </View>
      )}
      {photo.state === ImageUploadState.FAILED && (
        <View
          {...addTestID("removeImageButton")}
          style={[styles.overlay, { backgroundColor: theme["color-danger-transparent-600"] }]}
        >
          <Icon name={Icons.ALERT_CIRCLE_OUTLINE} style={[styles.icon, { tintColor: theme.white }]} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  thumbnail: {
    width: IMAGE_ITEM_SIZE,
    height: IMAGE_ITEM_SIZE,
    borderRadius: Dimensions.secondaryBorderRadius,
    overflow: "hidden",
    // A browser would drag the picture itself.
    pointerEvents: "none",
  },
  overlay: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  icon: { width: Dimensions.actionIcon, height: Dimensions.actionIcon },
});
