import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { defaultHitSlop } from "src/generic";
import { type AccessoryProps, Icon, TopNavigationAction } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

/** Opens the address form, always empty. */
export function AddAddressNavigation() {
  const navigation = useNavigation();
  return (
    <TopNavigationAction
      {...addTestID("addAddress")}
      accessibilityLabel={_("Add address")}
      hitSlop={defaultHitSlop}
      onPress={() => navigation.navigate(MainRoutes.ADD_ADDRESS_INFORMATION, {})}
      icon={({ style }: AccessoryProps) => <Icon name={Icons.PLUS_OUTLINE} style={[style, styles.icon]} />}
    />
  );
}

const styles = StyleSheet.create({
  icon: { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary },
});
