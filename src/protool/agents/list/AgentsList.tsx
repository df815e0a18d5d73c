import { useMemo } from "react";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { ResourceActionStatus } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, Resource, useSelector } from "src/core";
import type { Agent } from "src/domain";
import { List } from "src/generic";
import { type Bar, PlaceholderShapes } from "src/listing/cards";
import { Dimensions } from "src/theme";
import { ListFooter } from "../../components/ListFooter";
import { reloadAgents } from "../actions";
import { selectFreeText, selectSortedFilteredAgents, selectSortOption } from "../selectors";
import { AgentItem } from "./AgentItem";

const BARS: Bar[] = [
  [12, 12, 64, 64],
  [88, 14, "50%", 18],
  [88, 42, "30%", 16],
  [88, 66, "40%", 16],
  [12, -12, "93%", 36],
];

const CardPlaceholder = () => <PlaceholderShapes bars={BARS} style={styles.placeholder} />;

export const keyOfAgent = ({ externalID }: Agent) => externalID;

interface Place {
  agent: Agent;
  index: number;
}

const keyOfPlace = ({ agent }: Place) => keyOfAgent(agent);
const renderPlace = (place: Place) => <AgentItem {...place} />;

export function AgentsFooter({ isEmpty, placeholders = 4 }: { isEmpty: boolean; placeholders?: number }) {
  const dispatch = useDispatch();
  const { data, fetch } = useSelector((state) => state.agencyAgents);
  useFresh(Resource.AGENCY_AGENTS);
  return (
    <ListFooter
      // Agents that are held stay as they are while they are asked for again.
      fetch={data ? { ...fetch, status: ResourceActionStatus.SUCCESS } : fetch}
      isEmpty={isEmpty}
      emptyText={_("There are no agents.")}
      Placeholder={CardPlaceholder}
      placeholders={placeholders}
      onRetry={() => void dispatch(reloadAgents())}
    />
  );
}

export function AgentsList() {
  const agents = useSelector(selectSortedFilteredAgents);
  return (
    <List
      rows={useMemo(() => agents.map((agent, index) => ({ agent, index })), [agents])}
      keyOf={keyOfPlace}
      renderRow={renderPlace}
      resetCondition={`${useSelector(selectSortOption)} ${useSelector(selectFreeText)}`}
      footer={<AgentsFooter isEmpty={agents.length === 0} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Dimensions.primarySpacing },
  placeholder: { height: 166, marginBottom: Dimensions.primarySpacing },
});
