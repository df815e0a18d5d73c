import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { ErrorMessageWithRetry } from "src/generic";
import { Dimensions } from "src/theme";

/** Stands where the ads that could not be fetched would be. */
export const ListFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.failure}>
    <ErrorMessageWithRetry subtitle={_("ads")} onRetryPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({ failure: { paddingVertical: Dimensions.sectionSpacing } });
