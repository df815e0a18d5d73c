import { memo, useRef } from "react";
import { StyleSheet } from "react-native";
import { addTestID } from "src/core";
import { ListItem, type ListItemProps, Toggle, type ToggleHandle } from "src/kit";
import { Dimensions } from "src/theme";

export interface ToggleListItemProps extends Omit<ListItemProps, "onPress" | "accessoryRight"> {
  /** Flips the value, which belongs to the caller. */
  onPress: () => void;
  /** Null while nobody knows: until then there is no switch. */
  active?: boolean | null;
}

/** A row with a switch, which a press anywhere on the row works. */
export const ToggleListItem = memo(function ToggleListItem({
  onPress,
  active = false,
  disabled = false,
  ...row
}: ToggleListItemProps) {
  const toggle = useRef<ToggleHandle>(null);
  if (active === null) {
    const place = <Toggle disabled aria-hidden style={styles.place} />;
    return <ListItem {...row} aria-busy accessoryRight={place} />;
  }
  return (
    <ListItem
      {...row}
      {...addTestID("toggleListItem")}
      role="switch"
      aria-checked={active}
      disabled={disabled}
      onPress={() => onPress()}
      onPressIn={() => toggle.current?.setPressed(true)}
      onPressOut={() => toggle.current?.setPressed(false)}
      onFocus={() => toggle.current?.setFocused(true)}
      onBlur={() => toggle.current?.setFocused(false)}
      accessoryRight={
        <Toggle
          ref={toggle}
          checked={active}
          disabled={disabled}
          aria-hidden
          style={styles.toggle}
          {...addTestID("toggleAccessoryRight")}
        />
      }
    />
  );
});

const toggle = { marginStart: Dimensions.secondarySpacing };
const styles = StyleSheet.create({ toggle, place: { ...toggle, opacity: 0 } });
