import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import { ImageUploadState, VerificationImagePurpose } from "src/domain";
import { Image } from "src/generic";
import { Button, Spinner, Text, Touchable, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { retryPhotoUpload } from "../actions";
import { useDocumentsExternalIDs, usePhoto, useSelfiesExternalIDs } from "../hooks";
import { ButtonFooter } from "./ButtonFooter";

export const PhotoPreview = memo(function PhotoPreview({
  externalID,
  style,
}: {
  externalID: string;
  style: StyleProp<ViewStyle>;
}) {
  const dispatch = useDispatch();
  const theme = useTheme();
  const photo = usePhoto(externalID);
  if (!photo) {
    return null;
  }
  const isLoading = photo.state === ImageUploadState.LOADING;
  return (
    <View style={[styles.photo, style]} aria-busy={isLoading} {...addTestID("photoPreview")}>
      <Image
        source={photo.localPath}
        resizeMode={photo.purpose === VerificationImagePurpose.FACE ? "cover" : "contain"}
        style={StyleSheet.absoluteFill}
      />
      {isLoading && (
        <View style={[styles.overlay, { backgroundColor: theme["color-success-transparent-300"] }]}>
          <Spinner size="medium" />
        </View>
      )}
      {photo.state === ImageUploadState.FAILED && (
        <Touchable
          onPress={() => dispatch(retryPhotoUpload(externalID))}
          style={[styles.overlay, { backgroundColor: theme["color-danger-transparent-500"] }]}
        >
          <Text category="h6" style={styles.failure}>
            {_("Failed, press to retry")}
          </Text>
        </Touchable>
      )}
    </View>
  );
});

export const DocumentsPreview = () =>
  useDocumentsExternalIDs().map((id) => <PhotoPreview key={id} externalID={id} style={styles.document} />);

export const SelfiesPreview = () =>
  useSelfiesExternalIDs().map((id) => <PhotoPreview key={id} externalID={id} style={styles.selfie} />);

interface FooterProps {
  submitText: string;
  onRetake(): void;
  onSubmit(): void;
}

export const PreviewFooter = ({ submitText, onRetake, onSubmit }: FooterProps) => (
  <ButtonFooter>
    <Button size="large" appearance="outline" onPress={onRetake} style={styles.button}>
      {_("Retake photos")}
    </Button>
    <Button size="large" onPress={onSubmit} style={styles.button} testID="submitPhotos">
      {submitText}
    </Button>
  </ButtonFooter>
);

const styles = StyleSheet.create({
  photo: { borderRadius: Dimensions.borderRadius, overflow: "hidden" },
  document: { height: 200 },
  selfie: { height: (Dimensions.screenHeight - 80) / 2 },
  overlay: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  failure: {
    padding: Dimensions.ternarySpacing,
    borderRadius: Dimensions.borderRadius,
    color: "white",
    backgroundColor: "rgba(0, 0, 0, 0.6)",
  },
  button: { flex: 1 },
});
