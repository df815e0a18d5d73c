import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, withSubject } from "src/core";
import type { CategoryFieldChoice } from "src/domain";
import { RowEndButton, TouchableIcon } from "src/generic";
import { type AccessoryProps, Icon, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { BrandLogo } from "../components/BrandLogo";
import { FilterContainer } from "../components/FilterContainer";
import { NO_MAKE_AND_MODEL } from "../constants";
import { useSetFiltersFromParams } from "../state";
import type { MakeModelFields } from "../types";
import { useMakeModelOptions, useOpenMakeList } from "./hooks";

interface SelectedMakeModelProps {
  selectedMake: CategoryFieldChoice;
  modelText: string;
  onPress: () => void;
}

function SelectedMakeModel({ selectedMake, modelText, onPress }: SelectedMakeModelProps) {
  const theme = useTheme();
  const setFilters = useSetFiltersFromParams();
  return (
    <View style={[styles.row, styles.card, { borderColor: theme["border-basic-color-4"] }]}>
      <Touchable {...addTestID("makeModelFilter")} onPress={onPress} style={[styles.row, styles.choice]}>
        <BrandLogo make={selectedMake} />
        <View style={styles.fill}>
          <Text category="s2" {...addTestID("make")}>
            {selectedMake.label}
          </Text>
          {modelText ? (
            <Text category="c1" appearance="hint" {...addTestID("model")}>
              {modelText}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <TouchableIcon
        testID="removeMakeModel"
        accessibilityLabel={_("Remove {filter}", { filter: selectedMake.label })}
        name={Icons.CLOSE_1}
        fill={theme.grey_08}
        width={Dimensions.iconSecondary}
        height={Dimensions.iconSecondary}
        onPress={() => setFilters({ extraFields: NO_MAKE_AND_MODEL })}
      />
    </View>
  );
}

const PlusIcon = (props: AccessoryProps) => <Icon {...props} name={Icons.PLUS_OUTLINE} />;

/** Make and models as one control of the filters screen. */
export const MakeModelFilter = memo(function MakeModelFilter(fields: MakeModelFields) {
  const { selectedMake, modelText } = useMakeModelOptions(fields);
  const openList = useOpenMakeList(fields);
  const title = _("{0} and {1}", { 0: fields.makeField.name, 1: fields.modelField.name });
  return (
    <FilterContainer>
      <View style={styles.row}>
        <Text category="s1" style={styles.fill} {...addTestID("makeModel")}>
          {title}
        </Text>
        {!selectedMake && (
          <RowEndButton
            {...addTestID("addMakeModel")}
            accessibilityLabel={withSubject(_("Add"), title)}
            size="medium"
            accessoryLeft={PlusIcon}
            onPress={openList}
          >
            {_("Add")}
          </RowEndButton>
        )}
      </View>
      {selectedMake && (
        <SelectedMakeModel selectedMake={selectedMake} modelText={modelText} onPress={openList} />
      )}
    </FilterContainer>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  fill: { flex: 1 },
  card: { borderWidth: 1, borderRadius: Dimensions.borderRadius, paddingEnd: Dimensions.secondarySpacing },
  choice: { flex: 1, padding: Dimensions.secondarySpacing },
});
