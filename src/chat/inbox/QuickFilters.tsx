import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { RoomFilterType, type RoomsQuery } from "src/chatsdk";
import { _ } from "src/core";
import { Chip, Divider } from "src/kit";
import { Dimensions } from "src/theme";
import { EventName, EventParamName, useTrackEvent } from "src/tracking";
import { createHeaderEvent } from "../headerEvent";

interface QuickFilter {
  label: string;
  option: "isUnread" | "isImportant" | null;
  value?: RoomFilterType;
}

const FILTER_EVENT = createHeaderEvent(EventName.CHAT_FILTER);

const getFilters = (): QuickFilter[] => [
  { label: _("All"), option: null },
  { label: _("Unread Chats"), option: "isUnread", value: RoomFilterType.UNREAD },
  { label: _("Important"), option: "isImportant", value: RoomFilterType.IMPORTANT },
];

export const isFiltered = ({ isUnread, isImportant }: RoomsQuery) => Boolean(isUnread || isImportant);

interface FilterButtonProps {
  text: string;
  active: boolean;
  testID: string;
  onPress: () => void;
}

const FilterButton = ({ text, active, ...props }: FilterButtonProps) => (
  <Chip {...props} size="small" selected={active} status={active ? "primary" : "info"}>
    {text}
  </Chip>
);

interface QuickFiltersProps {
  query: RoomsQuery;
  setQuery: (change: (query: RoomsQuery) => RoomsQuery) => void;
}

export const QuickFilters = memo(function QuickFilters({ query, setQuery }: QuickFiltersProps) {
  const track = useTrackEvent(FILTER_EVENT);
  const choose = ({ option, value }: QuickFilter) => {
    setQuery((old) => ({ ...old, isUnread: option === "isUnread", isImportant: option === "isImportant" }));
    track({ name: EventParamName.CHAT_FILTER, ...(value && { value }) });
  };
  return (
    <>
      <View style={styles.row}>
        {getFilters().map((filter) => (
          <FilterButton
            key={filter.label}
            testID={`filterButton${filter.option}`}
            text={filter.label}
            active={filter.option ? Boolean(query[filter.option]) : !isFiltered(query)}
            onPress={() => choose(filter)}
          />
        ))}
      </View>
      <Divider appearance="tiny" />
    </>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: Dimensions.ternarySpacing,
    paddingVertical: Dimensions.secondarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
});
