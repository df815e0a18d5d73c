import { memo, useEffect, useMemo, useRef } from "react";
import { type CellRendererProps, FlatList, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { _, Boundary } from "src/core";
import { Loading } from "src/generic";
import { invertedListKeys, scrollByKeys } from "src/kit";
import { Dimensions } from "src/theme";
import { useChatSDK } from "../../client";
import { MESSAGES_PAGE_SIZE } from "../constants";
import { Message } from "../messages/Message";
import { AdHeader } from "./AdHeader";
import { LoadMore } from "./LoadMore";
import { useMessagesListTranslation } from "./movement";
import { type Row, toRows } from "./rows";

interface RoomKeys {
  roomXID: string | null;
  draftRoomXID?: string;
}

function useMessages(keys: RoomKeys) {
  const { messages, ...paging } = useChatSDK().useChatMessages({
    ...keys,
    loadOnMount: true,
    pageSize: MESSAGES_PAGE_SIZE,
  });
  return { rows: useMemo(() => toRows(messages), [messages]), ...paging };
}

const renderRow = ({ item }: { item: Row }) => (
  <Boundary subject={item.message}>
    <Message message={item.message} showDateSeparator={item.showDateSeparator} />
  </Boundary>
);

/** The browser's list would draw every mounted cell again at each step of a scroll. A row says all that its cell shows. */
const Cell = memo(
  ({ style, onLayout, onFocusCapture, children }: CellRendererProps<Row>) => (
    <View {...{ style, onLayout, onFocusCapture }}>{children}</View>
  ),
  (before, now) => before.item === now.item,
);

/** Whoever sends something while reading back sees it leave. */
function useScrolling(newest?: Row) {
  const list = useRef<FlatList<Row>>(null);
  const leaving = newest?.message.sending ? newest.key : undefined;
  useEffect(() => scrollByKeys(list.current?.getScrollableNode()), []);
  useEffect(() => {
    if (leaving) {
      list.current?.scrollToOffset({ offset: 0 });
    }
  }, [leaving]);
  return list;
}

/** Inverted: an older page is added at the far end, so nothing in sight moves when it lands. */
const MessagesList = memo(function MessagesList(keys: RoomKeys) {
  const { rows, loadMore, isLoading, isEndReached } = useMessages(keys);
  const list = useScrolling(rows[0]);
  const onLoadMore = () => void loadMore();
  const top =
    rows.length > 0 ? (
      <LoadMore onLoadMore={onLoadMore} isLoadingMore={isLoading} isEndReached={isEndReached} />
    ) : isLoading ? (
      <Loading />
    ) : null;
  return (
    <Animated.View style={[styles.fill, useMessagesListTranslation()]}>
      <FlatList
        {...invertedListKeys}
        ref={list}
        role="log"
        inverted
        testID="messagesList"
        accessibilityLabel={_("Messages")}
        data={rows}
        renderItem={renderRow}
        CellRendererComponent={Cell}
        initialNumToRender={12}
        maxToRenderPerBatch={6}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        onEndReached={onLoadMore}
        onEndReachedThreshold={0.1}
        ListFooterComponent={top}
        contentContainerStyle={styles.rows}
      />
    </Animated.View>
  );
});

export const ChatRoom = memo(function ChatRoom({ adXID, ...keys }: RoomKeys & { adXID: string }) {
  return (
    <View style={styles.body}>
      <AdHeader adXID={adXID} />
      <MessagesList {...keys} />
    </View>
  );
});

const styles = StyleSheet.create({
  body: { flex: 1, overflow: "hidden" },
  fill: { flex: 1 },
  rows: { paddingTop: Dimensions.ternarySpacing, paddingHorizontal: Dimensions.secondarySpacing },
});
