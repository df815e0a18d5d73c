import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { FullscreenScreenModal } from "src/generic/modals";
import { LoadingDots } from "src/kit";
import { Dimensions } from "src/theme";

/** Keeps the user here while somebody works; whoever opened it closes it. */
export default function ResourceLoadingModal() {
  useBackButtonHandler();
  return (
    <FullscreenScreenModal
      dismissible={false}
      accessibilityLabel={_("Loading...")}
      contentStyle={styles.cover}
    >
      <LoadingDots size={Dimensions.primarySpacing} />
    </FullscreenScreenModal>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0, 0, 0, 0.8)" },
});
