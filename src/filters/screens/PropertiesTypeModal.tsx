import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, FilterValues } from "src/core";
import { type Category, CategoryUtils } from "src/domain";
import { BottomScreenModal, HeaderCloseButton, TinyDivider } from "src/generic";
import { FlatList } from "src/generic/scroll";
import { type AccessoryProps, Icon, ListItem, Text } from "src/kit";
import { ModalRoutes, useNavigation, useRouteParams } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { setDraftSearchFiltersFromParams, useDraftSearchFilterValue } from "../searchDrafts";

const Tick = (props: AccessoryProps) => <Icon {...props} name={Icons.CHECKMARK_OUTLINE} />;

interface ItemProps {
  category: Category;
  isCurrent: boolean;
  onPress: () => void;
}

const PropertiesTypeListItem = ({ category, isCurrent, onPress }: ItemProps) => (
  <ListItem
    role="radio"
    aria-checked={isCurrent}
    onPress={isCurrent ? undefined : onPress}
    accessoryRight={isCurrent ? Tick : undefined}
    title={
      <Text category="p1" appearance={isCurrent ? "default" : "hint"}>
        {CategoryUtils.isTopLevel(category) ? _("All") : category.displayName}
      </Text>
    }
  />
);

/** Picks the kind of property that a draft looks for. */
export default function PropertiesTypeModal() {
  const { categories, draftFiltersKey } = useRouteParams(ModalRoutes.PROPERTIES_TYPE_MODAL);
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const current = useDraftSearchFilterValue(FilterValues.category, draftFiltersKey);
  const pick = (category: Category) => {
    if (navigation.isFocused()) {
      navigation.goBack();
      dispatch(setDraftSearchFiltersFromParams(draftFiltersKey, { category, page: 1, extraFields: null }));
    }
  };
  return (
    <BottomScreenModal dismissible={false} contentStyle={styles.sheet}>
      <View style={styles.header}>
        <Text category="h5" role="heading" style={styles.title}>
          {_("Properties type")}
        </Text>
        <HeaderCloseButton />
      </View>
      <FlatList
        role="radiogroup"
        data={categories}
        keyExtractor={({ externalID }) => externalID}
        ItemSeparatorComponent={TinyDivider}
        renderItem={({ item }) => (
          <PropertiesTypeListItem
            category={item}
            isCurrent={item.externalID === current?.externalID}
            onPress={() => pick(item)}
          />
        )}
      />
    </BottomScreenModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: "stretch",
    maxHeight: Dimensions.screenHeight * 0.75,
  },
  header: { flexDirection: "row", alignItems: "center", padding: Dimensions.primarySpacing },
  title: { flex: 1 },
});
