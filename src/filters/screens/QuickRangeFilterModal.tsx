import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { BottomScreenModal, RowEndButton } from "src/generic";
import { Button, Text } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { useClearFiltersBeforeLeave, useOnSearchPress } from "src/search";
import { Dimensions } from "src/theme";
import { RangeFilter } from "../controls/RangeFilter";
import { useSetFilterForCategoryField } from "../state";

/** Edits one range of the search. Only "Confirm" keeps the change. */
export default function QuickRangeFilterModal() {
  const { field } = useRouteParams(ModalRoutes.QUICK_RANGE_FILTER);
  const setFilter = useSetFilterForCategoryField();
  // Inputs that are drawn anew also lose what was typed and not yet reported.
  const [resets, setResets] = useState(0);
  const reset = () => {
    setFilter(field, null);
    setResets(resets + 1);
  };
  useClearFiltersBeforeLeave();
  return (
    <BottomScreenModal contentStyle={styles.sheet}>
      <View style={styles.header}>
        <Text category="h6" role="heading" style={styles.title}>
          {field.name}
        </Text>
        <RowEndButton {...addTestID("resetFilters")} onPress={reset}>
          {_("Reset")}
        </RowEndButton>
      </View>
      <RangeFilter key={resets} field={field} showLabels={false} />
      <Button size="large" onPress={useOnSearchPress()} {...addTestID("submitButton")}>
        {_("Confirm")}
      </Button>
    </BottomScreenModal>
  );
}

const CORNER = 28;

const styles = StyleSheet.create({
  sheet: {
    alignItems: "stretch",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
    borderTopStartRadius: CORNER,
    borderTopEndRadius: CORNER,
  },
  header: { flexDirection: "row", alignItems: "center" },
  title: { flex: 1 },
});
