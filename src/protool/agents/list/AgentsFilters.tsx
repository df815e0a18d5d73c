import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, DraftFiltersType, useSelector } from "src/core";
import { AgentSortChoiceValue } from "src/domain";
import { setDraftFiltersFromParams } from "src/filters/drafts/actions";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { MainRoutes, navigate, ProtoolRoutes } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { SearchInput } from "../SearchInput";
import { selectFreeText, selectSortOption } from "../selectors";

const { PRO_TOOL_AGENTS } = DraftFiltersType;

function FreeTextSearch() {
  const dispatch = useDispatch();
  return (
    <SearchInput
      testID="searchInput-freeTextSearch"
      placeholder={_("Search keyword")}
      value={useSelector(selectFreeText)}
      onChangeText={(freeTextSearch) =>
        dispatch(setDraftFiltersFromParams(PRO_TOOL_AGENTS, { freeTextSearch }))
      }
      style={styles.search}
    />
  );
}

function SortButton() {
  const dispatch = useDispatch();
  const chosen = useSelector(selectSortOption);
  const color = useTheme().blue_06;
  const choose = () =>
    navigate(MainRoutes.AUTOCOMPLETE_LIST_SCREEN, {
      title: _("Change sort"),
      choices: [
        { label: _("Sort by Agent Name"), value: AgentSortChoiceValue.AGENT_NAME },
        { label: _("Sort by Active Ads"), value: AgentSortChoiceValue.ACTIVE_ADS },
        { label: _("Sort by Total Ads"), value: AgentSortChoiceValue.TOTAL_ADS },
      ].map((choice, displayPriority) => ({ ...choice, displayPriority })),
      selectedValues: chosen ? [chosen] : [],
      singleChoice: true,
      showAllOptions: false,
      allowEmptySelection: false,
      onSubmit([sortOption = null]) {
        dispatch(setDraftFiltersFromParams(PRO_TOOL_AGENTS, { sortOption }));
        navigate(ProtoolRoutes.AGENTS);
      },
    });
  return (
    <Touchable {...addTestID("sortButton")} onPress={choose} style={styles.sort}>
      <Text category="s2" style={{ color }}>
        {_("Sort by")}
      </Text>
      <Icon name={Icons.SORTING} width={iconSecondary} height={iconSecondary} fill={color} />
    </Touchable>
  );
}

export const AgentsFilters = () => (
  <View style={styles.row}>
    <FreeTextSearch />
    <SortButton />
  </View>
);

const { primarySpacing, ternarySpacing, elementSpacing, iconSecondary } = Dimensions;
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    padding: primarySpacing,
    paddingTop: ternarySpacing,
  },
  search: { flex: 1 },
  sort: { flexDirection: "row", alignItems: "center", gap: elementSpacing, minHeight: 44 },
});
