import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Text, Touchable } from "src/kit";
import { Dimensions } from "src/theme";
import { removeEvent } from "../../actions";
import type { DebugEvent } from "../../types";
import { TextControl } from "./TextControl";

function ParamEntry({ name, value }: { name: string; value: string }) {
  return <Text category="c1" style={styles.parameter}>{`* ${name} : ${value}`}</Text>;
}

/** An event; a press unfolds what was sent with it. */
export const EventEntry = memo(({ eventName, parameters }: DebugEvent) => {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <View style={styles.row}>
        <Touchable
          aria-expanded={isOpen}
          focusInside
          style={styles.name}
          onPress={() => setIsOpen((wasOpen) => !wasOpen)}
        >
          <Text category="s2">{eventName}</Text>
        </Touchable>
        <TextControl title="Dismiss" onPress={() => dispatch(removeEvent(parameters.event_id ?? ""))} />
      </View>
      {isOpen &&
        Object.entries(parameters).map(([name, value]) => (
          <ParamEntry key={name} name={name} value={value} />
        ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  name: { flex: 1, minHeight: 44, justifyContent: "center", paddingHorizontal: Dimensions.ternarySpacing },
  parameter: { paddingStart: 2 * Dimensions.primarySpacing },
});
