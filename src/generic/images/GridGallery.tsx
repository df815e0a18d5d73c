import { useNavigation } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Touchable, useTheme } from "src/kit";
import { ModalRoutes } from "src/navigation/constants";
import { Dimensions } from "src/theme";
import { List } from "../list";
import { GalleryImage } from "./GalleryImage";
import { createGridSetup } from "./positions";
import type { GalleryPhoto } from "./types";

interface GridGalleryProps<Photo extends GalleryPhoto = GalleryPhoto> {
  images: readonly Photo[];
  /** How many photos each row has, over and over. */
  rowConfig: readonly number[];
  /** Handed on to the viewer. */
  ad?: unknown;
}

const COLUMNS = [1, 2];
const GAP = Dimensions.elementSpacing;

interface Cell {
  photo: GalleryPhoto;
  /** Among all photos: several may have no identifier of their own. */
  index: number;
}

interface RowProps {
  cells: readonly Cell[];
  total: number;
  onPress: (index: number) => void;
}

function Row({ cells, total, onPress }: RowProps) {
  return (
    <View style={styles.row}>
      {createGridSetup(cells, COLUMNS).map((column) => (
        <View key={column[0]?.index} style={styles.column}>
          {column.map(({ photo, index }) => (
            <Touchable
              key={index}
              {...addTestID("gridImage")}
              accessibilityLabel={_("Photo {0} of {1}", { 0: index + 1, 1: total })}
              activeOpacity={0.5}
              focusInside
              onPress={() => onPress(index)}
              style={styles.cell}
            >
              <GalleryImage item={photo} style={styles.photo} />
            </Touchable>
          ))}
        </View>
      ))}
    </View>
  );
}

const keyOf = (_row: unknown, index: number) => `row${index}`;

/** All photos of an ad as a mosaic; each opens the viewer. */
export function GridGallery<Photo extends GalleryPhoto>({ images, rowConfig, ad }: GridGalleryProps<Photo>) {
  const theme = useTheme();
  const navigation = useNavigation();
  const rows = useMemo(
    () =>
      createGridSetup(
        images.map((photo, index): Cell => ({ photo, index })),
        rowConfig,
      ),
    [images, rowConfig],
  );
  const open = useCallback(
    (selectedImageIndex: number) =>
      navigation.navigate(ModalRoutes.AD_GALLERY_MODAL, { images, selectedImageIndex, ad }),
    [navigation, images, ad],
  );
  return (
    <View style={[styles.gallery, { backgroundColor: theme["background-basic-color-1"] }]}>
      <List
        rows={rows}
        keyOf={keyOf}
        renderRow={(cells) => <Row cells={cells} total={images.length} onPress={open} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { flex: 1 },
  row: { flexDirection: "row", gap: GAP, height: Dimensions.screenHeight / 4, marginBottom: GAP },
  column: { flex: 1, gap: GAP },
  cell: { flex: 1 },
  photo: { width: "100%", height: "100%" },
});
