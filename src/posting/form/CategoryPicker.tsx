import { memo, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useCategoryImageMapping } from "src/api/settings";
import { selectCategoryHierarchy } from "src/categories";
import { _, useSelector } from "src/core";
import { Image } from "src/generic";
import { Text } from "src/kit";
import { navigationDispatch, resetSellRoutesAction } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { Dimensions } from "src/theme";
import { useClearDraftAd } from "../hooks";
import { FieldLabel, FormFieldContainer } from "./SellFormRow";

/** A form that opens without a known category can't be filled in. One that loses its draft is being closed. */
function useLeaveWithoutCategory(hasCategory: boolean): void {
  const clearDraft = useClearDraftAd();
  const [openedWithCategory] = useState(hasCategory);
  useEffect(() => {
    const leave = () => {
      clearDraft();
      navigationDispatch(resetSellRoutesAction);
    };
    if (!openedWithCategory) {
      alerts.alert(_("Error"), _("You should select a category before continuing"), [
        { text: _("OK"), onPress: leave },
      ]);
    }
  }, [openedWithCategory, clearDraft]);
}

/** Names the ad's category, which can't be changed inside the form. */
export const CategoryPicker = memo(function CategoryPicker({ categoryID }: { categoryID: number | null }) {
  const chain = useSelector((state) => selectCategoryHierarchy(state, categoryID));
  const images = useCategoryImageMapping();
  const top = chain?.[0];
  useLeaveWithoutCategory(top !== undefined);
  return top ? (
    <FormFieldContainer fieldKey="category">
      <FieldLabel>{_("Category *")}</FieldLabel>
      <View style={styles.row}>
        <Image source={images[top.slug]} resizeMode="contain" style={styles.image} />
        <View style={styles.names}>
          <Text category="s1">{top.displayName}</Text>
          <Text category="c1" appearance="hint">
            {chain?.at(-1)?.displayName}
          </Text>
        </View>
      </View>
    </FormFieldContainer>
  ) : null;
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  image: { width: 48, height: 48 },
  names: { flex: 1 },
});
