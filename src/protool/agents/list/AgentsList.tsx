import { FlashList } from "@shopify/flash-list";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { ResourceActionStatus } from "src/api";
import { _, useSelector } from "src/core";
import type { Agent } from "src/domain";
import { type Bar, PlaceholderShapes } from "src/listing/cards";
import { Dimensions } from "src/theme";
import { ListFooter } from "../../components/ListFooter";
import { useOnReturn } from "../../components/useOnReturn";
import { reloadAgents } from "../actions";
import { selectSortedFilteredAgents } from "../selectors";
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

const renderAgent = ({ item, index }: { item: Agent; index: number }) => (
  <AgentItem agent={item} index={index} />
);

export function AgentsFooter({ isEmpty, placeholders = 4 }: { isEmpty: boolean; placeholders?: number }) {
  const dispatch = useDispatch();
  const status = useSelector((state) => state.agencyAgents.fetch.status);
  const retry = () => void dispatch(reloadAgents());
  useOnReturn(() => {
    if (status === ResourceActionStatus.FAILED) {
      retry();
    }
  });
  return (
    <ListFooter
      status={status}
      isEmpty={isEmpty}
      emptyText={_("There are no agents.")}
      Placeholder={CardPlaceholder}
      placeholders={placeholders}
      onRetry={retry}
    />
  );
}

export function AgentsList() {
  const agents = useSelector(selectSortedFilteredAgents);
  return (
    <FlashList
      data={agents}
      // A card that only moves has to learn its new position.
      extraData={agents}
      keyExtractor={keyOfAgent}
      renderItem={renderAgent}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={{ disabled: true }}
      ListFooterComponent={<AgentsFooter isEmpty={agents.length === 0} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Dimensions.primarySpacing },
  placeholder: { height: 166, marginBottom: Dimensions.primarySpacing },
});
