import { memo, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, useSelector, withSubject } from "src/core";
import {
  Button,
  Icon,
  Spinner,
  Subject,
  Text,
  type Theme,
  Touchable,
  useAnnouncement,
  useThemedStyles,
} from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { reorderPhotos } from "../actions";
import { useDraftError } from "../form/draftBinding";
import { FormFieldContainer } from "../form/SellFormRow";
import type { AdForm } from "../form/types";
import { useDraftAdPhotoExternalIDs } from "../hooks";
import { selectIsAnyImageUploading, selectLacksPhoto } from "../selectors";
import { DraggablePhoto } from "./DraggablePhoto";
import { IMAGE_ITEM_SIZE, ITEM_LENGTH, moveEntry, STRIP_PADDING } from "./stripLayout";
import { type AddingImages, useAddImages } from "./useAddImages";
import { useDragToReorder } from "./useDragToReorder";

function AddMoreImages({ addImages, isFetching }: AddingImages) {
  const styles = useThemedStyles(createStyles);
  return (
    <View {...addTestID("addImageCard")} style={styles.invitation}>
      <Icon name={Icons.PAA_ADD_IMAGES} width={108} height={49} />
      <Button
        {...addTestID("addMoreImages")}
        appearance="outline"
        aria-busy={isFetching}
        accessoryLeft={isFetching ? <Spinner size="small" status="info" style={styles.sign} /> : undefined}
        onPress={addImages}
      >
        {_("Add images")}
      </Button>
      <Text category="p2" appearance="hint" style={styles.centred}>
        {_("5MB maximum file size accepted in the following formats: .jpg .jpeg png .gif")}
      </Text>
    </View>
  );
}

function AddButton({ addImages, isFetching }: AddingImages) {
  const styles = useThemedStyles(createStyles);
  return (
    <Touchable
      {...addTestID("addMoreImages")}
      accessibilityLabel={_("Add images")}
      aria-busy={isFetching}
      style={styles.add}
      onPress={addImages}
    >
      {isFetching ? (
        <Spinner size="small" status="info" />
      ) : (
        <Icon name={Icons.PLUS_OUTLINE} style={styles.plus} />
      )}
    </Touchable>
  );
}

function PhotoStrip({ externalIDs }: { externalIDs: readonly string[] }) {
  const styles = useThemedStyles(createStyles);
  const dispatch = useDispatch();
  const reorder = (order: string[]) => dispatch(reorderPhotos(order));
  const drag = useDragToReorder(externalIDs, reorder);
  const count = externalIDs.length;
  const step = (externalID: string, place: number) => {
    reorder(moveEntry(externalIDs, externalID, place));
    drag.reveal(place);
  };
  return (
    <View {...drag.surface} style={styles.strip}>
      <ScrollView
        {...addTestID("draggableFlatList")}
        {...drag.scroller}
        horizontal
        keyboardShouldPersistTaps="handled"
        bounces={false}
        showsHorizontalScrollIndicator={false}
      >
        <View style={[styles.track, { width: count * ITEM_LENGTH }]}>
          {externalIDs.map((externalID, index) => (
            <DraggablePhoto
              key={`draggable-image-${externalID}`}
              externalID={externalID}
              name={_("Photo {position} of {count}", { position: index + 1, count })}
              position={drag.positionOfKey(externalID)}
              isDragged={externalID === drag.draggedKey}
              onLongPress={(event, onTap) => drag.begin(externalID, event, onTap)}
              onPressOut={drag.endPress}
              onStep={(by) => step(externalID, index + by)}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

function usePhotosError(form: AdForm): string | undefined {
  const isUploading = useSelector(selectIsAnyImageUploading);
  const isMissing = useSelector(selectLacksPhoto) && !isUploading;
  return useDraftError(form, "photos", isMissing ? _("You need to have at least one image uploaded.") : null);
}

/** The photos of the draft, or the invitation to add some. */
export const ImagePickerDraggable = memo(function ImagePickerDraggable({ form }: { form: AdForm }) {
  const styles = useThemedStyles(createStyles);
  const externalIDs = useDraftAdPhotoExternalIDs();
  const adding = useAddImages();
  const count = externalIDs.length;
  const [found] = useState(externalIDs);
  useAnnouncement(count > 0 && externalIDs !== found && withSubject(_("Photos"), String(count)));
  const errorCaption = usePhotosError(form);
  return (
    <FormFieldContainer fieldKey="photos" errorCaption={errorCaption}>
      <View style={[styles.box, errorCaption !== undefined && styles.wrongBox]}>
        <Subject value={errorCaption}>
          {count === 0 ? (
            <AddMoreImages {...adding} />
          ) : (
            <>
              <View style={styles.row}>
                <AddButton {...adding} />
                <PhotoStrip externalIDs={externalIDs} />
              </View>
              <Text category="c1" appearance="hint">
                {_("Tap on images to edit them, or press, hold and move for reordering.")}
              </Text>
            </>
          )}
        </Subject>
      </View>
    </FormFieldContainer>
  );
});

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      gap: Dimensions.ternarySpacing,
      padding: Dimensions.secondarySpacing,
      borderWidth: 1,
      borderRadius: Dimensions.primaryBorderRadius,
      borderColor: theme["color-basic-input-border"],
    },
    wrongBox: { borderColor: theme["color-danger-default"] },
    invitation: {
      alignItems: "center",
      gap: Dimensions.secondarySpacing,
      padding: Dimensions.elementSpacing,
    },
    sign: { marginEnd: Dimensions.ternarySpacing },
    centred: { textAlign: "center" },
    row: { flexDirection: "row", alignItems: "center", gap: STRIP_PADDING },
    add: {
      width: IMAGE_ITEM_SIZE,
      height: IMAGE_ITEM_SIZE,
      alignItems: "center",
      justifyContent: "center",
      borderWidth: 1,
      borderRadius: Dimensions.secondaryBorderRadius,
      borderColor: theme["color-input-focus-border"],
    },
    plus: {
      width: Dimensions.actionIcon,
      height: Dimensions.actionIcon,
      tintColor: theme["color-input-focus-border"],
    },
    strip: { flex: 1 },
    track: { height: IMAGE_ITEM_SIZE + 2 * STRIP_PADDING },
  });
