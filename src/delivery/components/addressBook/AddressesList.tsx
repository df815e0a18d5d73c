import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceFetchReason, useIsAwaited, useIsResourceInErrorState } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource } from "src/core";
import type { AddressInformation } from "src/domain";
import { ErrorMessageWithRetry, LoadingWithText } from "src/generic";
import { FlatList } from "src/generic/scroll";
import { Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useAddresses, useLoadAddresses } from "../../addresses";
import { AddressListItem } from "./AddressListItem";

const EmptyAddressView = () => (
  <View {...addTestID("emptyAddressView")} style={styles.empty}>
    <Icon name={Icons.EMPTY_ADDRESS_LIST} width={120} height={130} />
    <Text category="h5" style={styles.centred}>
      {_("You have no address yet")}
    </Text>
  </View>
);

const keyOf = ({ id }: AddressInformation) => String(id);
const renderItem = ({ item }: { item: AddressInformation }) => <AddressListItem addressData={item} />;

export function AddressesList() {
  const addresses = useAddresses();
  const isAwaited = useIsAwaited(Resource.ADDRESS_INFORMATION);
  const hasFailed = useIsResourceInErrorState(Resource.ADDRESS_INFORMATION);
  const load = useLoadAddresses(ResourceFetchReason.USER_REFRESH);
  useEffect(load, [load]);
  useFresh(Resource.ADDRESS_INFORMATION);
  if (isAwaited) {
    return <LoadingWithText text={_("Loading addresses")} />;
  }
  if (hasFailed) {
    return <ErrorMessageWithRetry subtitle={_("addresses")} onRetryPress={load} />;
  }
  return addresses.length === 0 ? (
    <EmptyAddressView />
  ) : (
    <FlatList
      {...addTestID("addressListview")}
      data={addresses}
      keyExtractor={keyOf}
      renderItem={renderItem}
    />
  );
}

const styles = StyleSheet.create({
  empty: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
  },
  centred: { textAlign: "center" },
});
