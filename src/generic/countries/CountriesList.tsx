import { memo, useCallback, useRef } from "react";
import { FlatList, type ListRenderItem, StyleSheet } from "react-native";
import { _, addTestID, useLanguage } from "src/core";
import { ListItem, useTheme } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Countries, type Country } from "./countries";
import { useCountryKeys } from "./useCountryKeys";

const ROW_HEIGHT = 50;

/**
 * Flags count as left-to-right letters, so the Arabic text begins with a mark. Two more enclose the calling code between
 * flag and name, whose "+" would otherwise stand behind it.
 */
const describe = ({ icon, callingCode }: Country, name: string) =>
  layoutDirection.isRTL
    ? { 0: `\u200f${icon}\u2066`, 1: `\u2069${name}`, 2: callingCode }
    : { 0: icon, 1: name, 2: callingCode };

const rowID = ({ countryCode }: Country) => `countryListItem${countryCode}`;

interface RowProps {
  country: Country;
  onSelect: (country: Country) => void;
}

const Row = memo(function Row({ country, onSelect }: RowProps) {
  const theme = useTheme();
  const { name, countryCode } = country;
  const language = useLanguage();
  return (
    <ListItem
      {...addTestID(rowID(country))}
      title={_("{0} {1} (+{2})", describe(country, name[language] ?? countryCode))}
      onPress={() => onSelect(country)}
      style={[styles.row, { borderTopColor: theme["background-basic-color-3"] }]}
    />
  );
});

const getItemLayout = (_data: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
  index,
});

interface CountriesListProps {
  onSelect: (country: Country) => void;
}

export function CountriesList({ onSelect }: CountriesListProps) {
  const ref = useRef<FlatList<Country>>(null);
  const keys = useCountryKeys(ref, rowID);
  const renderItem = useCallback<ListRenderItem<Country>>(
    ({ item }) => <Row country={item} onSelect={onSelect} />,
    [onSelect],
  );
  return (
    <FlatList
      {...addTestID("recyclerCountriesList")}
      {...keys}
      ref={ref}
      data={Countries}
      keyExtractor={({ countryCode }) => countryCode}
      renderItem={renderItem}
      getItemLayout={getItemLayout}
      keyboardShouldPersistTaps="handled"
      windowSize={5}
      initialNumToRender={16}
      bounces={false}
      overScrollMode="never"
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { height: ROW_HEIGHT, minHeight: ROW_HEIGHT, borderTopWidth: 1 },
});
