import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { selectFlatCategoryFieldsForFilters } from "src/categories/selectors";
import { _, type DraftSearchFiltersType, FilterValues, useSelector } from "src/core";
import {
  AdExtraFieldsKeys,
  type CategoryField,
  CategoryFieldFilterType,
  CategoryFieldUtils,
} from "src/domain";
import { Range } from "src/generic";
import { goBack, MainRoutes, useNavigation } from "src/navigation";
import { keyboard } from "src/platform/keyboard";
import { Dimensions, Icons } from "src/theme";
import { useFilteredChoices, useHierarchicalFilterDisplayValue } from "../choices";
import { useBoundProps } from "../controls/useBoundProps";
import {
  setDraftSearchFilterForField,
  useDraftFiltersExtraFieldValue,
  useDraftSearchFilterValue,
} from "../searchDrafts";
import type { FieldValue } from "../types";
import { toChosenValues, toFieldValue, toRange, toSelection } from "../values";
import { FilterBox } from "./FilterBox";

interface ControlProps {
  field: CategoryField;
  value: FieldValue;
  onChange: (value: FieldValue) => void;
}

function ChoicesBox({ field, value, onChange }: ControlProps) {
  const navigation = useNavigation();
  const choices = useFilteredChoices(field.choices);
  const openList = () => {
    keyboard.dismiss();
    navigation.navigate(MainRoutes.AUTOCOMPLETE_LIST_SCREEN, {
      title: field.name,
      choices,
      selectedValues: toSelection(value),
      singleChoice: CategoryFieldUtils.isSingleChoiceField(field),
      showAllOptions: true,
      allowEmptySelection: true,
      onSubmit: (values) => {
        onChange(toFieldValue(field, values));
        goBack();
      },
    });
  };
  return (
    <FilterBox
      testID={field.attribute}
      label={field.name}
      displayValue={useHierarchicalFilterDisplayValue(field.choices, toChosenValues(value))}
      accessoryRight={Icons.ARROW_RIGHT}
      onPress={openList}
    />
  );
}

const labelled = (label: string) => ({ label, accessibilityLabel: label });

const Bounds = ({ field, value, onChange }: ControlProps) => (
  <Range
    {...useBoundProps(field)}
    testID={field.attribute}
    value={toRange(value)}
    onChange={onChange}
    minInputProps={labelled(_("{0} - From", { 0: field.name }))}
    maxInputProps={labelled(_("{0} - To", { 0: field.name }))}
  />
);

interface OfDraft {
  draftFilterKey: DraftSearchFiltersType;
}

function Filter({ field, draftFilterKey }: OfDraft & { field: CategoryField }) {
  const dispatch = useDispatch();
  const Control =
    CategoryFieldUtils.getFilterType(field) === CategoryFieldFilterType.RANGE ? Bounds : ChoicesBox;
  return (
    <View style={styles.share}>
      <Control
        field={field}
        value={useDraftFiltersExtraFieldValue(field.attribute, draftFilterKey)}
        onChange={(value) => dispatch(setDraftSearchFilterForField(draftFilterKey, field, value))}
      />
    </View>
  );
}

/** The fields of each line; a line shows only when the category has all of them. */
const LINES: readonly (readonly string[])[] = [
  [AdExtraFieldsKeys.PRICE],
  [AdExtraFieldsKeys.ROOMS, AdExtraFieldsKeys.BATHROOMS],
  [AdExtraFieldsKeys.AREA],
];

export function ExtraFieldsSection({ draftFilterKey }: OfDraft) {
  const categoryID = useDraftSearchFilterValue(FilterValues.category, draftFilterKey)?.id;
  const available = useSelector((state) => selectFlatCategoryFieldsForFilters(state, { categoryID }));
  return (
    <View style={styles.section}>
      {LINES.map((attributes) => {
        const fields = attributes.flatMap(
          (wanted) => available.find(({ attribute }) => attribute === wanted) ?? [],
        );
        return fields.length < attributes.length ? null : (
          <View key={attributes[0]} style={styles.line}>
            {fields.map((field) => (
              <Filter key={field.attribute} field={field} draftFilterKey={draftFilterKey} />
            ))}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: Dimensions.primarySpacing },
  line: { flexDirection: "row", gap: Dimensions.primarySpacing },
  share: { flex: 1 },
});
