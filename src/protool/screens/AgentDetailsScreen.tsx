import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";
import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource, useSelector } from "src/core";
import {
  HeaderBackButton,
  RowEndButton,
  Screen,
  ScrollArea,
  SwipedPages,
  TOP_AND_BOTTOM_EDGES,
  TopTabBar,
} from "src/generic";
import { Divider, Text, TurnedPage, turnedSideways, useTitleMark } from "src/kit";
import { MainRoutes, ProToolAgentDetailsRoutes, useOpener, useRouteParams } from "src/navigation";
import { selectIsCreditBasedUser, selectIsUserProAdmin } from "src/session";
import { Dimensions } from "src/theme";
import { AgentAdsList } from "../agents/ads/AgentAdsList";
import { ActiveAdsSection, AvailableCreditsSection, ContactInfoSection } from "../agents/details/sections";
import { useAgentQuota } from "../agents/quota/hooks";
import { QuotaList } from "../agents/quota/QuotaList";
import { summarizeQuota } from "../agents/quota/summary";
import { creditsLeftTo, selectCurrentAgent } from "../agents/selectors";
import type { OfAgent } from "../agents/types";
import { QuotaSummary } from "../components/QuotaSummary";
import { ConsumptionLogList } from "../consumption/components/ConsumptionLogList";
import { AvailableAgentCredits } from "../credits/components/AvailableAgentCredits";

const Tabs = createMaterialTopTabNavigator();
const { CONTENT, ADS, CREDIT, QUOTA } = ProToolAgentDetailsRoutes;

interface AgentDetailsTab {
  name: string;
  title: string;
  testID: string;
  TabScreen: ComponentType<OfAgent>;
}

function Header({ agent }: OfAgent) {
  const paysWithCredits = useSelector(selectIsCreditBasedUser);
  const isAdmin = useSelector(selectIsUserProAdmin);
  const updateCredits = useOpener(MainRoutes.PROTOOL_UPDATE_CREDITS, () => ({ agent }));
  return (
    <View style={styles.header}>
      <HeaderBackButton />
      <View style={styles.names}>
        <Text
          ref={useTitleMark()}
          {...addTestID("agentTitle")}
          category="s1"
          role="heading"
          numberOfLines={1}
        >
          {agent.name}
        </Text>
        <Text {...addTestID("agentID")} category="c1" appearance="hint" numberOfLines={1}>
          {_("Agent ID {0}", { 0: agent.externalID })}
        </Text>
      </View>
      {paysWithCredits && isAdmin && (
        <RowEndButton {...addTestID("updateCredits")} size="medium" onPress={updateCredits}>
          {_("Update Credits")}
        </RowEndButton>
      )}
    </View>
  );
}

function QuotaSummarySection({ agent }: OfAgent) {
  const { retry, ...source } = useAgentQuota({ agent });
  return (
    <>
      <Text category="h6" role="heading">
        {_("Quota Summary")}
      </Text>
      <QuotaSummary quota={summarizeQuota(source.data ?? [])} source={source} onRetry={retry} />
    </>
  );
}

const AgentContentTab = ({ agent }: OfAgent) => (
  <ScrollArea bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
    <ContactInfoSection agent={agent} />
    {useSelector(selectIsCreditBasedUser) ? (
      <AvailableCreditsSection count={creditsLeftTo(agent)} />
    ) : (
      <QuotaSummarySection agent={agent} />
    )}
    <ActiveAdsSection agent={agent} />
  </ScrollArea>
);

const CreditUsageTab = ({ agent }: OfAgent) => (
  <ConsumptionLogList agent={agent}>
    <AvailableAgentCredits agent={agent} />
    <Divider appearance="tiny" />
  </ConsumptionLogList>
);

export default function AgentDetailsScreen() {
  const params = useRouteParams(MainRoutes.PROTOOL_AGENT_DETAILS);
  const agent = useSelector((state) => selectCurrentAgent(state, params.agent));
  useFresh(Resource.AGENCY_AGENTS);
  const tabs: AgentDetailsTab[] = [
    { name: CONTENT, title: _("Details"), testID: "details-tab", TabScreen: AgentContentTab },
    { name: ADS, title: _("Ads"), testID: "ads-tab", TabScreen: AgentAdsList },
    useSelector(selectIsCreditBasedUser)
      ? { name: CREDIT, title: _("Credit Usage"), testID: "credit-tab", TabScreen: CreditUsageTab }
      : { name: QUOTA, title: _("Quota"), testID: "quota-tab", TabScreen: QuotaList },
  ];
  return (
    <Screen edges={TOP_AND_BOTTOM_EDGES} header={<Header agent={agent} />}>
      <Tabs.Navigator
        backBehavior="none"
        layout={SwipedPages}
        pagerStyle={turnedSideways}
        screenLayout={TurnedPage}
        screenOptions={{ lazy: true }}
        tabBar={(bar) => <TopTabBar {...bar} />}
      >
        {tabs.map(({ name, title, testID, TabScreen }) => (
          <Tabs.Screen
            key={name}
            name={name}
            initialParams={params}
            options={{ title, tabBarButtonTestID: testID }}
          >
            {() => <TabScreen agent={agent} />}
          </Tabs.Screen>
        ))}
      </Tabs.Navigator>
    </Screen>
  );
}

const { primarySpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: ternarySpacing,
    paddingHorizontal: primarySpacing,
    paddingVertical: ternarySpacing,
  },
  names: { flex: 1, alignItems: "flex-start" },
  sections: { gap: primarySpacing, padding: primarySpacing },
});
