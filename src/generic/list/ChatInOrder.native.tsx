import { useImperativeHandle, useRef } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from "react-native";
import { Dimensions } from "src/theme";
import { ListCell } from "./ListCell";
import type { ListProps } from "./types";
import { usePlacement } from "./usePlacement";

const { screenHeight } = Dimensions;

/** So near to the newest message one follows it. */
const NEAR = 100;
/** What is read stays in its place when older messages come above it, which bring another button and another date. */
const HOLD = { minIndexForVisible: 2 };

/**
 * A chat for TalkBack, which reads in the order of the views and not of what is seen: the toolkit's list, turned upside
 * down, would lead from each message to an older one.
 */
export function ChatInOrder<Row>(props: Omit<ListProps<Row>, "onScroll">) {
  const { rows, keyOf, renderRow, onEndReached, onEndReachedThreshold = screenHeight / 2 } = props;
  const { placed } = usePlacement(rows, keyOf, undefined).placement;
  const list = useRef<ScrollView>(null);
  const follows = useRef(true);
  const askedAt = useRef<number>(undefined);

  const scrollToNewest = () => {
    follows.current = true;
    list.current?.scrollToEnd({ animated: false });
  };
  useImperativeHandle(props.scrollRef, () => ({ scrollToStart: scrollToNewest }));
  const keepNewest = () => {
    if (follows.current) {
      scrollToNewest();
    }
  };
  const askForOlder = () => {
    if (onEndReached && askedAt.current !== rows.length) {
      askedAt.current = rows.length;
      onEndReached();
    }
  };
  const noteScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    follows.current = contentSize.height - layoutMeasurement.height - contentOffset.y <= NEAR;
    if (contentOffset.y <= onEndReachedThreshold) {
      askForOlder();
    } else {
      askedAt.current = undefined;
    }
  };
  const noteLength = (_width: number, height: number) => {
    keepNewest();
    if (rows.length > 0 && height <= screenHeight) {
      askForOlder();
    }
  };
  return (
    <ScrollView
      ref={list}
      testID={props.testID}
      role={props.role}
      accessibilityLabel={props.accessibilityLabel}
      maintainVisibleContentPosition={HOLD}
      onLayout={keepNewest}
      onContentSizeChange={noteLength}
      onScroll={noteScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.list, props.style]}
      contentContainerStyle={[styles.content, props.contentContainerStyle]}
    >
      <View>{props.footer}</View>
      {placed.length === 0 && props.whenEmpty}
      {placed.map(({ id, row }) => <ListCell key={id} id={id} row={row} renderRow={renderRow} />).reverse()}
      {props.header}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, justifyContent: "flex-end" },
});
