import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useDispatch } from "react-redux";
import { useSelector } from "src/core";
import { Button, Text, type Theme, useThemedStyles } from "src/kit";
import { Dimensions } from "src/theme";
import { clearAllEvents } from "../../actions";
import { selectEvents } from "../../selectors";
import { EventEntry } from "./EventEntry";
import { TextControl } from "./TextControl";

const OPEN = "Show analytics events";

/** What was sent to analytics, live, over every screen. Its texts are for developers and stay English. */
export default function EventList() {
  const styles = useThemedStyles(createStyles);
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const events = useSelector(selectEvents);
  const [isOpen, setIsOpen] = useState(false);

  if (!isOpen) {
    return (
      <View style={[styles.opener, { bottom: bottom + 80 }]}>
        <Button size="medium" onPress={() => setIsOpen(true)}>
          {OPEN}
        </Button>
      </View>
    );
  }
  return (
    <View style={[styles.panel, { bottom: Math.max(bottom, Dimensions.primarySpacing) }]}>
      <View style={styles.controls}>
        <TextControl title="Hide events" onPress={() => setIsOpen(false)} />
        <TextControl title="Clear events" onPress={() => dispatch(clearAllEvents())} />
      </View>
      <FlatList
        data={events}
        style={styles.list}
        keyExtractor={({ eventName, parameters }) => `${parameters.event_id}-${eventName}`}
        renderItem={({ item }) => <EventEntry {...item} />}
        ListEmptyComponent={<Text>No events registered</Text>}
      />
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    opener: { position: "absolute", end: Dimensions.ternarySpacing },
    panel: {
      position: "absolute",
      start: 0,
      end: 0,
      padding: Dimensions.ternarySpacing,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: theme["color-basic-default-border"],
      backgroundColor: theme["background-basic-color-1"],
    },
    controls: { flexDirection: "row", justifyContent: "space-between" },
    list: { maxHeight: Dimensions.screenHeight / 2 },
  });
