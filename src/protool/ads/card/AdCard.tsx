import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useAdMetrics } from "src/ad/metrics";
import { _, addTestID } from "src/core";
import type { FullAd } from "src/domain";
import { HighlightedText, OptionsButton } from "src/generic";
import { Button, Icon, Layout, Subject, Text, Touchable, useTheme } from "src/kit";
import { MainRoutes, useOpener } from "src/navigation";
import { Dimensions } from "src/theme";
import { useCardFrame } from "../../components/cardFrame";
import { formatCount, listFigures } from "../../performance/figures";
import { AdCardHeader } from "./AdCardHeader";
import { AdProductTags } from "./AdProductTags";
import { useDateSummary } from "./status";
import { useAdCTAOptions, useAdMainCTAs } from "./useActions";

function AdStats({ ad }: { ad: FullAd }) {
  const fill = useTheme()["color-basic-default"];
  return (
    <View style={styles.stats}>
      {listFigures(useAdMetrics(ad.externalID)).map(({ key, label, icon, count }) => (
        <View key={key} style={styles.stat}>
          <Layout level="3" style={styles.tile}>
            <Icon name={icon} width={iconSecondary} height={iconSecondary} fill={fill} />
          </Layout>
          <View>
            <Text {...addTestID(key)} category="s2">
              {formatCount(count)}
            </Text>
            <Text category="c1">{label}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

function AssignedAgent({ ad }: { ad: FullAd }) {
  const agentName = ad.agents[0]?.name;
  return (
    <HighlightedText
      testID="assignedAgent"
      text={agentName ? _("Assigned to: <em>{agentName}</em>", { agentName }) : _("No agent assigned")}
      textProps={{ category: "p2", numberOfLines: 2 }}
      highlightedTextProps={{ category: "s2" }}
    />
  );
}

function CardCTAs({ ad }: { ad: FullAd }) {
  const buttons = useAdMainCTAs(ad);
  return (
    buttons.length > 0 && (
      <View style={styles.buttons}>
        {buttons.map(({ label, onPress }, index) => (
          <Button
            key={label}
            {...addTestID(label)}
            size="medium"
            appearance={index % 2 ? "filled" : "outline"}
            onPress={onPress}
            style={styles.button}
          >
            {label}
          </Button>
        ))}
      </View>
    )
  );
}

/** The part that opens the ad lies beneath the controls, which are no children of it. */
export const AdCard = memo(function AdCard({ ad }: { ad: FullAd }) {
  const { text, color } = useDateSummary(ad);
  const sheet = useAdCTAOptions(ad);
  return (
    <View {...addTestID("adListItem")} style={[useCardFrame(), styles.card]}>
      <Touchable focusInside onPress={useOpener(MainRoutes.PROTOOL_AD_DETAILS, () => ({ ad }))}>
        <AdCardHeader ad={ad} />
        <View style={styles.body}>
          {text !== "" && (
            <Text {...addTestID("dateLabel")} category="p2" style={{ color }}>
              {text}
            </Text>
          )}
          <AdStats ad={ad} />
          <AdProductTags ad={ad} />
          <AssignedAgent ad={ad} />
        </View>
      </Touchable>
      <Subject value={ad.title}>
        {sheet && (
          <OptionsButton {...sheet} style={styles.options} testID={`optionsButton-${ad.externalID}`} />
        )}
        <CardCTAs ad={ad} />
      </Subject>
    </View>
  );
});

const { primarySpacing, secondarySpacing, ternarySpacing, iconSecondary, borderRadius } = Dimensions;
const styles = StyleSheet.create({
  card: { marginBottom: primarySpacing },
  body: { padding: secondarySpacing, gap: secondarySpacing },
  options: { position: "absolute", top: secondarySpacing, end: ternarySpacing },
  stats: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: ternarySpacing },
  stat: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  tile: { width: 32, height: 32, alignItems: "center", justifyContent: "center", borderRadius },
  buttons: { flexDirection: "row", gap: ternarySpacing, padding: secondarySpacing, paddingTop: 0 },
  button: { flex: 1 },
});
