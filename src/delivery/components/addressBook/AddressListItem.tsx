import { StyleSheet, View } from "react-native";
import { _, addTestID, joinWithCommas } from "src/core";
import type { AddressInformation } from "src/domain";
import { TinyDivider, TouchableIcon } from "src/generic";
import { CheckBox, Text } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { namePlaces, useFinalizeDeleteAddress, useSetDefaultAddress } from "../../addresses";

const ICON = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

export function AddressListItem({ addressData }: { addressData: AddressInformation }) {
  const { id, name, isDefault, addressLineOne, locationPath } = addressData;
  const navigation = useNavigation();
  const setDefault = useSetDefaultAddress();
  const askToDelete = useFinalizeDeleteAddress(addressData);
  const places = joinWithCommas(namePlaces(locationPath?.slice(1, 3)));
  return (
    <View {...addTestID("addressListItem")}>
      <View style={styles.item}>
        <Text category="s1">{name}</Text>
        <View style={styles.row}>
          <CheckBox
            {...addTestID("selectAddress")}
            accessibilityLabel={_("Default address: {name}", { name })}
            checked={isDefault}
            onChange={() => setDefault(id)}
          />
          <Text category="p2" style={styles.address}>
            {`${_("Address: {0},", { 0: addressLineOne })} ${places}`}
          </Text>
          <TouchableIcon
            {...ICON}
            testID="editAddress"
            name={Icons.EDIT_OUTLINE}
            accessibilityLabel={_("Edit address: {name}", { name })}
            onPress={() => navigation.navigate(MainRoutes.ADD_ADDRESS_INFORMATION, { addressData })}
          />
          {!isDefault && (
            <TouchableIcon
              {...ICON}
              testID="deleteAddress"
              name={Icons.TRASH_OUTLINE}
              accessibilityLabel={_("Delete address: {name}", { name })}
              onPress={askToDelete}
            />
          )}
        </View>
      </View>
      <TinyDivider />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { padding: Dimensions.primarySpacing, gap: Dimensions.elementSpacing },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.contentSpacing },
  address: { flex: 1 },
});
