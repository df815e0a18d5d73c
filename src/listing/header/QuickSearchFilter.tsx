import { StyleSheet } from "react-native";
import { useSelector } from "src/core";
import { AdExtraFieldsKeys } from "src/domain";
import { ConditionFilter, PropertyOwnershipFilter } from "src/filters";
import { Dimensions } from "src/theme";
import { selectQuickFilterAttribute } from "../selectors";

/** The one filter that stands above the results of cars or of property. */
export function QuickSearchFilter() {
  const attribute = useSelector(selectQuickFilterAttribute);
  switch (attribute) {
    case AdExtraFieldsKeys.CONDITION:
      return <ConditionFilter style={styles.filter} />;
    case AdExtraFieldsKeys.OWNERSHIP:
      return <PropertyOwnershipFilter style={styles.filter} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({ filter: { margin: Dimensions.ternarySpacing } });
