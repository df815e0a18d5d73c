import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  ClickableGallery,
  FullScreenImage,
  fullScreenModalOptions,
  Gallery,
  GalleryImage,
  GalleryModal,
  type GalleryPhoto,
  GridGallery,
  HeaderCloseButton,
  Image,
  NavigationScreenHeader,
  PaginationType,
  Screen,
} from "src/generic";
import { Text } from "src/kit";
import { ModalRoutes } from "src/navigation/constants";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { Specimen } from "../components/Specimen";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const FIRST_PHOTO = 200_000;
const photos: GalleryPhoto[] = Array.from({ length: 20 }, (_, index) => ({ id: FIRST_PHOTO + index * 7 }));
const rows = [1, 2, 1, 3];

interface ViewerParameters {
  images: GalleryPhoto[];
  selectedImageIndex: number;
}

function Viewer() {
  const { images, selectedImageIndex } = useRoute().params as ViewerParameters;
  return (
    <GalleryModal
      images={images}
      initialIndex={selectedImageIndex}
      renderItem={({ item }) => <FullScreenImage image={item} />}
    />
  );
}

const Mosaic = () => (
  <Screen
    header={<NavigationScreenHeader title={sample("Photos", "الصور")} accessoryLeft={HeaderCloseButton} />}
  >
    <GridGallery images={photos} rowConfig={rows} />
  </Screen>
);

const screens = {
  mosaic: { component: Mosaic },
  [ModalRoutes.AD_GALLERY_MODAL]: { component: Viewer, options: fullScreenModalOptions },
};

function Pressed() {
  const [presses, setPresses] = useState(0);
  const [index, setIndex] = useState(2);
  return (
    <View style={styles.wide}>
      <ClickableGallery
        images={photos.slice(0, 12)}
        firstItem={2}
        pagination={PaginationType.NUMBERS}
        onIndexChangeCallback={setIndex}
        onPress={() => setPresses(presses + 1)}
      />
      <Text category="c1" appearance="hint" style={styles.note}>
        {sample(`Photo ${index + 1}, pressed ${presses} times`, `الصورة ${index + 1}، ضُغطت ${presses} مرات`)}
      </Text>
    </View>
  );
}

const sources = {
  Nothing: null,
  "A key": "servicesNoImage",
  "An address": `${location.origin}/thumbnails/${FIRST_PHOTO}-400x300.webp`,
  "A lost address": `${location.origin}/thumbnails/1-400x300.webp`,
};

const Content = () => (
  <>
    <Section title="Gallery with numbers">
      <Pressed />
    </Section>
    <Section title="Gallery with dots">
      <View style={styles.wide}>
        <Gallery images={photos.slice(0, 6)} pagination={PaginationType.BULLETS} />
      </View>
    </Section>
    <Section title="Mosaic and viewer">
      <Phone screens={screens} height={700} />
    </Section>
    <Section title="Pictures of every kind" inline>
      {Object.entries(sources).map(([name, source]) => (
        <Specimen key={name} name={name} width={170}>
          <Image source={source} style={styles.picture} />
        </Specimen>
      ))}
      <Specimen name="A photo" width={170}>
        <GalleryImage item={{ id: FIRST_PHOTO + 1 }} style={styles.picture} />
      </Specimen>
    </Section>
    <Section title="Gallery without photos">
      <View style={styles.wide}>
        <Gallery images={[]} pagination={PaginationType.NUMBERS} />
      </View>
    </Section>
  </>
);

const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  note: { padding: 8, textAlign: "center" },
  picture: { width: 160, height: 120 },
});

export default { title: "Photos", Content } satisfies ShowcasePage;
