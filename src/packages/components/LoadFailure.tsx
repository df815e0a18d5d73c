import { StyleSheet, View } from "react-native";
import { useRepeatFetch } from "src/api";
import type { Resource } from "src/core";
import { ErrorMessageWithRetry } from "src/generic";
import { Dimensions } from "src/theme";

interface LoadFailureProps {
  resource: Resource;
  /** What could not be loaded. */
  subtitle: string;
}

/** Stands where a resource could not be loaded, so that it does not pass for an empty one. */
export const LoadFailure = ({ resource, subtitle }: LoadFailureProps) => (
  <View style={styles.block}>
    <ErrorMessageWithRetry subtitle={subtitle} onRetryPress={useRepeatFetch(resource)} />
  </View>
);

const styles = StyleSheet.create({ block: { paddingVertical: Dimensions.sectionSpacing } });
