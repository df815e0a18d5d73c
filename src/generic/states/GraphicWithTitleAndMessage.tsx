import { StyleSheet, View } from "react-native";
import { Icon, Text } from "src/kit";
import { Dimensions, type IconName } from "src/theme";

interface GraphicWithTitleAndMessageProps {
  image: IconName;
  title: string;
  message?: string;
}

/** What an empty screen shows. */
export function GraphicWithTitleAndMessage({ image, title, message }: GraphicWithTitleAndMessageProps) {
  return (
    <View style={styles.block}>
      <View style={styles.drawing}>
        <Icon name={image} width={0.7 * Dimensions.screenWidth} height={0.5 * Dimensions.screenWidth} />
      </View>
      <View style={styles.texts}>
        <Text category="h5" style={styles.centred}>
          {title}
        </Text>
        {message ? (
          <Text category="p2" appearance="hint" style={styles.centred}>
            {message}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: "100%", height: "100%" },
  drawing: { flex: 3, alignItems: "center", justifyContent: "center" },
  texts: {
    flex: 4,
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  centred: { textAlign: "center" },
});
