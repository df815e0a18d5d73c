import { StyleSheet, View } from "react-native";
import { ScreenModal } from "src/generic/modals";
import { LoadingWithText } from "src/generic/states";
import { useTheme } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";

/** Covers the screen while somebody works; whoever opened it closes it. */
export default function LoadingModal() {
  const theme = useTheme();
  const { text } = useRouteParams(ModalRoutes.LOADING_MODAL);
  const shade = { backgroundColor: theme["color-black-transparent-500"] };
  const card = { backgroundColor: theme.black };
  return (
    <ScreenModal dismissible={false} innerStyle={styles.cover}>
      <View style={[styles.cover, styles.centred, shade]}>
        <LoadingWithText text={text} style={[styles.card, card]} textStyle={{ color: theme.white }} />
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1 },
  centred: { alignItems: "center", justifyContent: "center" },
  // Among the texts of a light screen a white one could not be read.
  card: {
    flex: -1,
    margin: Dimensions.primarySpacing,
    padding: Dimensions.sectionSpacing,
    borderRadius: Dimensions.primarySpacing,
  },
});
