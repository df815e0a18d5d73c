import { StyleSheet, View } from "react-native";
import { useEnableAutomaticRadiusSlots } from "src/api";
import { _, addTestID, useHasInternet } from "src/core";
import { ExpandYourSearch } from "src/filters";
import { Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";

const DRAWING_SIZE = Dimensions.screenWidth / 3;

export const Offline = () => (
  <View style={styles.block}>
    <Text category="h5" role="heading" style={styles.centred}>
      {_("Oops...the internet connection appears to be offline.")}
    </Text>
  </View>
);

export function NoResults() {
  const widensByItself = useEnableAutomaticRadiusSlots();
  if (!useHasInternet()) {
    return <Offline />;
  }
  return (
    <View>
      <View style={styles.block}>
        <Text isNews category="h5" role="heading" style={styles.centred} {...addTestID("noResults")}>
          {_("Oops...we didn't find anything that matches this search")}
        </Text>
        <Text category="p2" appearance="hint" style={styles.centred}>
          {_("Try to search for something more general, change the filters or check for spelling mistakes")}
        </Text>
        <Icon name={Icons.NO_RESULTS} width={DRAWING_SIZE} height={DRAWING_SIZE} />
        {!widensByItself && <ExpandYourSearch />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: "center", gap: Dimensions.secondarySpacing, padding: Dimensions.sectionSpacing },
  centred: { textAlign: "center" },
});
