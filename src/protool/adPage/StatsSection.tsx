import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAdMetrics, useAvailableContactAction, useLastComplete } from "src/ad";
import { useFresh } from "src/api/fresh";
import { Resource, useSelector } from "src/core";
import type { FullAd } from "src/domain";
import { Dimensions } from "src/theme";
import { LeadsBreakdownCard, StatsChartCard, StatsSmallCard } from "../performance/cards";
import { computeStatistics, selectReport } from "../performance/statistics";

interface StatsSectionProps {
  ad: FullAd;
  /** From when on the report was asked for. */
  start: number;
}

export function StatsSection({ ad, start }: StatsSectionProps) {
  const [selected, setSelected] = useState("leads");
  useFresh(Resource.PROTOOL_AD_PERFORMANCE, { adExternalID: ad.externalID, startTimestamp: start });
  const newest = useSelector((state) => selectReport(state, ad.externalID, start));
  const report = useLastComplete("report", newest, Boolean);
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
