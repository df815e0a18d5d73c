import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { _, i18n, type Resource, useSelector } from "src/core";
import { computeGroupTitle, type QuotaData } from "src/domain";
import { CircularProgressBar } from "src/generic";
import { Text, useTheme } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { LoadFailure } from "./ListFooter";

/** What an empty gauge is divided into. */
const STEPS_WITHOUT_QUOTA = 4;

interface QuotaSummaryProps {
  quota: QuotaData;
  /** The resource that the quota is worked out from. */
  source: typeof Resource.ORDERS | typeof Resource.PROTOOL_AGENT_QUOTA;
}

export function QuotaSummary({ quota, source }: QuotaSummaryProps) {
  const dispatch = useDispatch();
  const { data, fetch } = useSelector((state) => state[source]);
  const size = useAdjustedSize(44, { numberOfLines: 3 });
  const backgroundColor = useTheme().grey_03;
  if (data === null && fetch.status === ResourceActionStatus.FAILED) {
    const retry = loadResource(source, ResourceFetchReason.USER_REFRESH, fetch.params ?? undefined);
    return <LoadFailure onRetry={() => dispatch(retry)} />;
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
