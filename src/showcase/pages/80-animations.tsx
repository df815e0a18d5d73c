import { StyleSheet, View } from "react-native";
import { useTheme } from "src/kit";
import { VectorAnimation } from "src/platform/vectorAnimation";
import { AssetImage, CustomImagesMap, DarkModeImagesMap } from "src/theme";
import { AssetImagesPack } from "src/vendoro/branding";
import { Section } from "../components/Section";
import type { ShowcasePage } from "../types";

const slots = {
  "Ad slot of this edition, light": AssetImagesPack.light,
  "Ad slot of this edition, dark": AssetImagesPack.dark,
  "Ad slot of every edition, light": CustomImagesMap,
  "Ad slot of every edition, dark": DarkModeImagesMap,
};

function Content() {
  const theme = useTheme();
  const loader = AssetImagesPack.light[AssetImage.POINTS_LOADER];
  return (
    <>
      {Object.entries(slots).map(([title, images]) => {
        const slot = images[AssetImage.DFP_PLACEHOLDER];
        return (
          <Section key={title} title={title}>
            {typeof slot === "object" && <VectorAnimation source={slot} style={styles.slot} />}
          </Section>
        );
      })}
      <Section title="Points loader">
        <View style={[styles.loader, { backgroundColor: theme["color-bootsplash-background"] }]}>
          {typeof loader === "object" && <VectorAnimation source={loader} style={styles.points} />}
        </View>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  slot: { width: "100%", aspectRatio: 359 / 250 },
  loader: { alignItems: "center", padding: 16 },
  points: { width: 100, height: 100 },
});

export default { title: "Animations", Content } satisfies ShowcasePage;
