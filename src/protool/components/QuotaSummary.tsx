import { StyleSheet, View } from "react-native";
import { ResourceActionStatus, type ResourceState } from "src/api";
import { _, i18n } from "src/core";
import { computeGroupTitle, type QuotaData } from "src/domain";
import { CircularProgressBar } from "src/generic";
import { Text, useTheme } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { LoadFailure } from "./ListFooter";

/** What an empty gauge is divided into. */
const STEPS_WITHOUT_QUOTA = 4;

interface QuotaSummaryProps {
  quota: QuotaData;
  /** What the quota is worked out from. */
  source: Pick<ResourceState, "data" | "fetch">;
  onRetry: () => void;
}

export function QuotaSummary({ quota, source: { data, fetch }, onRetry }: QuotaSummaryProps) {
  const size = useAdjustedSize(44, { numberOfLines: 3 });
  const backgroundColor = useTheme().grey_03;
  if (data === null && fetch.status === ResourceActionStatus.FAILED) {
    return <LoadFailure onRetry={onRetry} />;
  }
  const isLoading = data === null && fetch.status !== ResourceActionStatus.SUCCESS;
  return (
    <View aria-busy={isLoading} style={styles.groups}>
      {Object.entries(quota).map(([group, { used, total }]) =>
        isLoading ? (
          <View key={group} style={[styles.group, { backgroundColor }]} />
        ) : (
          <View key={group} style={styles.group}>
            <CircularProgressBar
              status="danger"
              size={size}
              completedSteps={used}
              totalSteps={total || STEPS_WITHOUT_QUOTA}
              renderType="percentage"
            />
            <Text category="s2">{computeGroupTitle(i18n, group)}</Text>
            <Text category="p2">{_("Used {used}/{total}", { used, total })}</Text>
          </View>
        ),
      )}
    </View>
  );
}

const { sectionSpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  groups: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: sectionSpacing },
  group: { width: "40%", minHeight: 85, alignItems: "center", gap: elementSpacing },
});
