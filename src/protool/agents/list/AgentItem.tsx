import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, leftToRight } from "src/core";
import type { Agent } from "src/domain";
import { HighlightedText, NameInitialsIcon, VerticalDivider } from "src/generic";
import { Icon, Layout, Subject, Text, Touchable, useTheme } from "src/kit";
import { MainRoutes, useOpener } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";
import { useCardFrame } from "../../components/cardFrame";
import { CreditsText } from "../../credits/components/CreditsText";
import { nameWithRole } from "../agentName";
import { activeAdsOf, creditsLeftTo, isOwner } from "../selectors";
import { AgentOptionsButton } from "./AgentOptionsButton";

interface ItemRowProps {
  icon: IconName;
  label?: string;
  value: string;
  testID: string;
}

function ItemRow({ icon, label, value, testID }: ItemRowProps) {
  return (
    <View style={styles.row}>
      <Icon name={icon} width={iconTernary} height={iconTernary} fill={useTheme().grey_05} />
      {label && (
        <Text category="p2" appearance="hint">
          {label}
        </Text>
      )}
      <Text {...addTestID(testID)} category="p2" numberOfLines={1} style={styles.value}>
        {leftToRight(value)}
      </Text>
    </View>
  );
}

export const AgentItem = memo(function AgentItem({ agent, index }: { agent: Agent; index: number }) {
  return (
    <View style={[useCardFrame(), styles.card]}>
      <Touchable
        {...addTestID(`agentCard-${index}`)}
        focusInside
        onPress={useOpener(MainRoutes.PROTOOL_AGENT_DETAILS, () => ({ agent }))}
      >
        <View style={styles.person}>
          <NameInitialsIcon name={agent.name ?? ""} width={64} height={64} />
          <View style={styles.facts}>
            <Text
              {...addTestID(`agentName-${agent.name}`)}
              category="s1"
              numberOfLines={1}
              style={styles.name}
            >
              {nameWithRole(agent)}
            </Text>
            <ItemRow
              icon={Icons.PERSON_OUTLINE}
              label={_("Agent ID")}
              value={agent.externalID}
              testID="agentID"
            />
            {!!agent.phoneNumber && (
              <ItemRow icon={Icons.PHONE_OUTLINE} value={agent.phoneNumber} testID="phoneNumber" />
            )}
            {!!agent.whatsappNumber && (
              <ItemRow icon={Icons.WHATSAPP_OUTLINE} value={agent.whatsappNumber} testID="whatsappNumber" />
            )}
          </View>
        </View>
        <Layout level="2" style={styles.band}>
          <View style={styles.row}>
            <Text category="p2">{_("Credits")}</Text>
            <CreditsText credits={creditsLeftTo(agent)} textCategory="s2" />
          </View>
          <VerticalDivider />
          <HighlightedText
            testID="activeAds"
            text={_("Active Ads <em>{activeAds}</em>", { activeAds: activeAdsOf(agent) })}
            textProps={{ category: "p2", numberOfLines: 1 }}
            highlightedTextProps={{ category: "s2" }}
          />
        </Layout>
      </Touchable>
      <Subject value={agent.name}>
        {!isOwner(agent) && <AgentOptionsButton agent={agent} style={styles.options} />}
      </Subject>
    </View>
  );
});

const { primarySpacing, secondarySpacing, ternarySpacing, elementSpacing, sectionSpacing, iconTernary } =
  Dimensions;
const styles = StyleSheet.create({
  card: { marginBottom: primarySpacing },
  person: { flexDirection: "row", gap: secondarySpacing, padding: secondarySpacing },
  facts: { flex: 1, gap: elementSpacing },
  name: { marginEnd: sectionSpacing },
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  value: { flexShrink: 1 },
  band: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-evenly",
    padding: secondarySpacing,
  },
  options: { position: "absolute", top: secondarySpacing, end: ternarySpacing },
});
