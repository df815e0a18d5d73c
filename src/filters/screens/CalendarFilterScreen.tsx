import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import {
  CalendarFilter,
  DateQuickFilter,
  type DateRange,
  setDraftFiltersFromParams,
  useDateChange,
  useDraftFilterValue,
} from "src/filters/drafts";
import { ChoiceSelectionRow, Footer, HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic";
import { Button } from "src/kit";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";

const Mode = { PRESETS: "quick_filter", CALENDAR: "calendar" } as const;
type Mode = (typeof Mode)[keyof typeof Mode];

/** Chooses a range of days for the draft of a list's filters. */
export default function CalendarFilterScreen() {
  const { title, draftFilterKey, attribute } = useRouteParams(MainRoutes.CALENDAR_FILTER_SCREEN);
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const [mode, setMode] = useState<Mode>(Mode.PRESETS);
  const draftRange = useDraftFilterValue<DateRange>(attribute, draftFilterKey) ?? null;
  const { selectedDateRange, setSelectedDateRange, onDateChange, resetValues } = useDateChange(draftRange);
  const confirm = () => {
    // A second press would leave the next screen as well.
    if (navigation.isFocused()) {
      dispatch(setDraftFiltersFromParams(draftFilterKey, { [attribute]: selectedDateRange }));
      navigation.goBack();
    }
  };
  return (
    <Screen header={<NavigationScreenHeader title={title} accessoryLeft={HeaderBackButton} />}>
      <ScrollView contentContainerStyle={styles.content}>
        <ChoiceSelectionRow<Mode>
          choices={[
            { label: _("Preset range"), value: Mode.PRESETS },
            { label: _("Custom range"), value: Mode.CALENDAR },
          ]}
          selectedValue={[mode]}
          onChange={({ value }) => setMode(value)}
        />
        {mode === Mode.PRESETS ? (
          <DateQuickFilter selectedRange={selectedDateRange} onItemSelected={setSelectedDateRange} />
        ) : (
          <CalendarFilter selectedRange={selectedDateRange} onDateChange={onDateChange} />
        )}
      </ScrollView>
      <Footer>
        <Button appearance="outline" onPress={resetValues} style={styles.reset} {...addTestID("reset")}>
          {_("Reset")}
        </Button>
        <Button onPress={confirm} style={styles.confirm} {...addTestID("confirm")}>
          {_("Confirm")}
        </Button>
      </Footer>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: Dimensions.primarySpacing, gap: Dimensions.primarySpacing },
  reset: { flex: 1, marginEnd: Dimensions.secondarySpacing },
  confirm: { flex: 1 },
});
