import { StyleSheet } from "react-native";
import { ScreenModal } from "src/generic/modals";
import { LoadingWithText } from "src/generic/states";
import { useTheme } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";

/** Covers the screen while somebody works; whoever opened it closes it. */
export default function LoadingModal() {
  const theme = useTheme();
  const { text } = useRouteParams(ModalRoutes.LOADING_MODAL);
  return (
    <ScreenModal dismissible={false} innerStyle={styles.fill}>
      <LoadingWithText
        text={text}
        style={{ backgroundColor: theme["color-black-transparent-500"] }}
        textStyle={{ color: theme.white }}
      />
    </ScreenModal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
