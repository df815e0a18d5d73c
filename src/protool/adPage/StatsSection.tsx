import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAdMetrics, useAvailableContactAction } from "src/ad";
import { useFresh } from "src/api/fresh";
import { Resource, useSelector } from "src/core";
import type { AdPerformance, FullAd } from "src/domain";
import { Dimensions } from "src/theme";
import { LeadsBreakdownCard, StatsChartCard, StatsSmallCard } from "../performance/cards";
import { computeStatistics, selectReport } from "../performance/statistics";

interface StatsSectionProps {
  ad: FullAd;
  /** From when on the report was asked for. */
  start: number;
}

/** Keeps the last report while it is asked for again, and while another ad's page has its own in that place. */
function useReport(adExternalID: string, startTimestamp: number): AdPerformance | null {
  useFresh(Resource.PROTOOL_AD_PERFORMANCE, { adExternalID, startTimestamp });
  const newest = useSelector((state) => selectReport(state, adExternalID, startTimestamp));
  const [held, setHeld] = useState(newest);
  if (newest && newest !== held) {
    setHeld(newest);
  }
  return newest ?? held;
}

export function StatsSection({ ad, start }: StatsSectionProps) {
  const [selected, setSelected] = useState("leads");
  const report = useReport(ad.externalID, start);
  const statistics = computeStatistics(useAdMetrics(ad.externalID), report);
  const shown = statistics.find(({ key, series }) => key === selected && series.length > 0);
  const { whatsapp = 0, ...leads } = report?.metrics?.leadsBreakdown ?? {};
  const { isWhatsAppAvailable } = useAvailableContactAction(ad);
  return (
    <>
      <View style={styles.cards}>
        {statistics.map(({ key, series, ...statistic }) => (
          <StatsSmallCard
            key={key}
            {...statistic}
            testID={`statistic-${key}`}
            active={key === selected}
            disabled={series.length === 0}
            onPress={() => setSelected(key)}
          />
        ))}
      </View>
      {shown && (
        <StatsChartCard label={shown.label} value={shown.value} icon={shown.icon} data={shown.series} />
      )}
      {shown?.key === "leads" && (
        <LeadsBreakdownCard {...leads} whatsapp={isWhatsAppAvailable ? whatsapp : undefined} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ cards: { flexDirection: "row", gap: Dimensions.ternarySpacing } });
