import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, computeImageURL, formatNumber, useLocale, withCurrency } from "src/core";
import type { CreditConsumptionLogEntry } from "src/domain";
import { Image, VerticalDivider } from "src/generic";
import { Icon, Layout, Text, useTheme } from "src/kit";
import { Dimensions, Icons, useAdjustedSize } from "src/theme";
import { useCardFrame } from "../../components/cardFrame";
import { CreditsText } from "../../credits/components/CreditsText";
import { describeDay } from "../labels";

interface AdConsumptionCardProps {
  adConsumption: CreditConsumptionLogEntry;
  showAgent: boolean;
}

export const AdConsumptionCard = memo(function AdConsumptionCard({
  adConsumption,
  showAgent,
}: AdConsumptionCardProps) {
  const { productLabel, usedAt, credits, ad, agent } = adConsumption;
  const theme = useTheme();
  const side = useAdjustedSize(80, { numberOfLines: 3 });
  return (
    <View {...addTestID("adConsumption")} style={useCardFrame()}>
      <View style={styles.header}>
        <Text category="s1" numberOfLines={2}>
          {productLabel}
        </Text>
        <View style={styles.row}>
          <Text category="p2" appearance="hint" numberOfLines={1} style={styles.shrinking}>
            {describeDay(usedAt, useLocale())}
          </Text>
          <VerticalDivider />
          <CreditsText credits={credits} textCategory="s2" />
          <Text category="p2">{_("consumed")}</Text>
        </View>
      </View>
      <Layout level="2" style={styles.ad}>
        <Image
          source={computeImageURL(ad.photos[0])}
          resizeMode="cover"
          style={{ width: side, height: side, borderRadius }}
        />
        <View style={styles.words}>
          <Text {...addTestID("adTitle")} category="s2" numberOfLines={1}>
            {ad.title}
          </Text>
          {ad.price > 0 && (
            <Text {...addTestID("adPrice")} category="p2" numberOfLines={1}>
              {withCurrency(formatNumber(ad.price))}
            </Text>
          )}
          {agent && showAgent && (
            <View style={styles.row}>
              <Icon
                name={Icons.PERSON_OUTLINE}
                width={iconTernary}
                height={iconTernary}
                fill={theme.grey_05}
              />
              <Text category="p2" numberOfLines={1} style={styles.shrinking}>
                {agent.name}
              </Text>
            </View>
          )}
        </View>
      </Layout>
    </View>
  );
});

const { secondarySpacing, ternarySpacing, elementSpacing, borderRadius, iconTernary } = Dimensions;
const styles = StyleSheet.create({
  header: { gap: elementSpacing, padding: secondarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  shrinking: { flexShrink: 1 },
  ad: { flexDirection: "row", gap: secondarySpacing, padding: secondarySpacing },
  words: { flex: 1, gap: elementSpacing },
});
