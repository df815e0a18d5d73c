import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { _, addTestID } from "src/core";
import { arrowKeys, Button, ListItem, Radio } from "src/kit";
import { Dimensions } from "src/theme";
import { FlatList } from "../scroll";
import { TinyDivider } from "./TinyDivider";
import type { Choice, ChoiceValue } from "./types";

interface RadioListItemProps {
  item: Choice;
  selected: boolean;
  onPress: (item: Choice) => void;
}

export function RadioListItem({ item, selected, onPress }: RadioListItemProps) {
  const choose = () => onPress(item);
  return (
    <ListItem
      {...addTestID(`radioListItem-${item.value}`)}
      role="radio"
      aria-checked={selected}
      title={item.label}
      onPress={choose}
      accessoryRight={<Radio status="basic" checked={selected} aria-hidden />}
    />
  );
}

export interface SingleSelectionListProps {
  choices: readonly Choice[];
  selectedValue?: ChoiceValue;
  onSubmit: (value: ChoiceValue) => void;
}

/** Radios of which one is chosen and then confirmed. */
export function SingleSelectionList({ choices, selectedValue, onSubmit }: SingleSelectionListProps) {
  const { bottom } = useSafeAreaInsets();
  const [chosen, setChosen] = useState(() => choices.find(({ value }) => value === selectedValue));
  return (
    <View style={styles.fill}>
      <FlatList
        role="radiogroup"
        {...arrowKeys({ among: "radio", axis: "vertical", chooses: true })}
        data={choices}
        keyExtractor={({ label }) => label}
        renderItem={({ item }) => (
          <RadioListItem item={item} selected={item.value === chosen?.value} onPress={setChosen} />
        )}
        ItemSeparatorComponent={TinyDivider}
        ListFooterComponent={TinyDivider}
      />
      <Button
        {...addTestID("confirmButton")}
        size="large"
        disabled={!chosen}
        onPress={() => chosen && onSubmit(chosen.value || null)}
        style={[styles.button, bottom > 0 && styles.aboveInset]}
      >
        {_("Confirm")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  button: { margin: Dimensions.primarySpacing },
  aboveInset: { marginBottom: 0 },
});
