import { StyleSheet } from "react-native";
import { useRouteParams } from "src/core/screen";
import { LoadingWithText } from "src/generic/formScreen";
import { ScreenModal } from "src/generic/modals";
import { useTheme } from "src/kit";

/** Covers the screen while somebody works; whoever opened it closes it. */
export default function LoadingModal() {
  const theme = useTheme();
  const { text } = useRouteParams<{ text?: string }>();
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
