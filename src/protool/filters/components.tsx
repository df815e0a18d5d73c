import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, type DraftFiltersType } from "src/core";
import { FilterContainer, OpenFiltersButton, RemovableChip } from "src/filters";
import {
  applyDraftFilters,
  removeFilter,
  resetDraftFilters,
  TextInputFilter,
  type TextInputFilterProps,
  useDateRangeDisplayValue,
} from "src/filters/drafts";
import { CloseHeader, ContentPreviewScrollView, defaultHitSlop, FilterRow, FormScreen } from "src/generic";
import { type AccessoryProps, Icon, Text, Touchable } from "src/kit";
import { MainRoutes, useOpener } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

interface OfFilters {
  draftFilterKey: DraftFiltersType;
}

/** The frame of the screen on which a list's filters are edited. */
export function FiltersForm({ draftFilterKey, children }: OfFilters & { children: ReactNode }) {
  const dispatch = useDispatch();
  const clearAll = () => (
    <Touchable
      {...addTestID("resetFilters")}
      hitSlop={defaultHitSlop}
      onPress={() => dispatch(resetDraftFilters(draftFilterKey))}
    >
      <Text category="s2">{_("Clear all")}</Text>
    </Touchable>
  );
  return (
    <FormScreen
      header={<CloseHeader title={_("Filters")} accessoryRight={clearAll} />}
      submitButtonText={_("See results")}
      onSubmit={() => dispatch(applyDraftFilters(draftFilterKey))}
      stickyFooter={false}
      innerContainerStyle={styles.form}
    >
      {children}
    </FormScreen>
  );
}

const searchIcon = (props: AccessoryProps) => <Icon {...props} name={Icons.SEARCH_OUTLINE} />;

export const SearchFilter = (props: TextInputFilterProps) => (
  <TextInputFilter size="large" accessoryLeft={searchIcon} {...props} />
);

interface DateRangeFilterProps extends OfFilters {
  attribute: string;
  title: string;
  calendarTitle?: string;
}

export function DateRangeFilter({
  draftFilterKey,
  attribute,
  title,
  calendarTitle = title,
}: DateRangeFilterProps) {
  const openCalendar = useOpener(MainRoutes.CALENDAR_FILTER_SCREEN, () => ({
    title: calendarTitle,
    draftFilterKey,
    attribute,
  }));
  return (
    <FilterContainer>
      <FilterRow
        title={title}
        text={useDateRangeDisplayValue(attribute, draftFilterKey)}
        onPress={openCalendar}
      />
    </FilterContainer>
  );
}

export interface AppliedFilter {
  attribute: string;
  /** Without a text there is no chip. */
  text: string | null | undefined;
  /** Which one, of a filter that holds several. */
  value?: string;
}

/** The button that opens the filters, and a chip for each that is applied. */
export function FiltersBar({
  draftFilterKey,
  applied,
  onOpen,
}: OfFilters & { applied: readonly AppliedFilter[]; onOpen: () => void }) {
  const dispatch = useDispatch();
  return (
    <View {...addTestID("FiltersListHeader")} style={styles.bar}>
      <OpenFiltersButton onPress={onOpen} />
      <View style={styles.fill}>
        <ContentPreviewScrollView>
          {applied.map(({ attribute, text, value }) =>
            text ? (
              <RemovableChip
                key={`${attribute}-${value}`}
                testID="previewFilterChip"
                text={text}
                onPress={onOpen}
                onRemove={() => dispatch(removeFilter(draftFilterKey, attribute, value))}
              />
            ) : null,
          )}
        </ContentPreviewScrollView>
      </View>
    </View>
  );
}

const { primarySpacing, secondarySpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  form: { padding: 0, paddingBottom: secondarySpacing },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: elementSpacing,
    minHeight: 48,
    paddingStart: primarySpacing,
  },
  fill: { flex: 1 },
});
