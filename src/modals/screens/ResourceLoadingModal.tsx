import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { FullscreenScreenModal } from "src/generic/modals";
import { VectorAnimation } from "src/platform/vectorAnimation";
import { AssetImage, Dimensions, getAssetImageSource } from "src/theme";

/** Keeps the user here while somebody works; whoever opened it closes it. */
export default function ResourceLoadingModal() {
  useBackButtonHandler();
  const loader = getAssetImageSource(AssetImage.POINTS_LOADER) as object | undefined;
  return (
    <FullscreenScreenModal
      dismissible={false}
      accessibilityLabel={_("Loading...")}
      contentStyle={styles.cover}
    >
      {loader && <VectorAnimation source={loader} style={styles.loader} />}
    </FullscreenScreenModal>
  );
}

const size = 5 * Dimensions.iconSecondary;
const styles = StyleSheet.create({
  cover: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0, 0, 0, 0.8)" },
  loader: { width: size, height: size },
});
