import { memo, type ReactElement, useCallback, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { focusFirstIn, SelectItem, SuggestionArea, SuggestionList, useTheme } from "src/kit";
import { keyboard } from "src/platform/keyboard";
import { Dimensions } from "src/theme";
import { useHeadroom } from "../layout";
import { TextFormFieldInput, type TextFormFieldInputProps } from "./TextFormFieldInput";

export interface Suggestion {
  label: string;
  key?: string;
}

interface ItemProps<Item extends Suggestion> {
  suggestion: Item;
  selected: boolean;
  onPress: (suggestion: Item) => void;
}

function SuggestionItem<Item extends Suggestion>({ suggestion, selected, onPress }: ItemProps<Item>) {
  return (
    <SelectItem
      {...addTestID(suggestion.label)}
      title={suggestion.label}
      selected={selected}
      onPress={() => onPress(suggestion)}
    />
  );
}
const MemoizedItem = memo(
  SuggestionItem,
  (last, next) =>
    last.selected === next.selected &&
    last.onPress === next.onPress &&
    last.suggestion.key === next.suggestion.key &&
    last.suggestion.label === next.suggestion.label,
) as typeof SuggestionItem;

/** Open while the focus is in the field or in its suggestions. */
function useOpenWithFocus() {
  const [isOpen, setIsOpen] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const open = useCallback(() => {
    clearTimeout(timer.current);
    setIsOpen(true);
  }, []);
  const close = useCallback(() => {
    clearTimeout(timer.current);
    setIsOpen(false);
  }, []);
  // The focus leaves one element before it reaches the next.
  const closeUnlessRefocused = useCallback(() => {
    timer.current = setTimeout(close);
  }, [close]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return { isOpen, open, close, closeUnlessRefocused };
}

/** The borders of the box and the gap between it and the input. */
const BOX_MARGIN = 16;
/** Three suggestions. Kept free from the start, so that the field stands still while they come and go. */
const USUAL_LIST_HEIGHT = 3 * 48;

/** Has the form make room for the box, whose list scrolls where the screen is too small for all of it. */
function useRoomForBox() {
  const headroom = useHeadroom();
  const granted = headroom?.granted ?? null;
  return {
    makeRoom: (listHeight = 0) => headroom?.ask(Math.max(listHeight, USUAL_LIST_HEIGHT) + BOX_MARGIN),
    listStyle: granted === null ? undefined : { maxHeight: granted - BOX_MARGIN },
  };
}

export interface AutoCompleteInputProps<Item extends Suggestion>
  extends Omit<TextFormFieldInputProps, "value" | "onChange"> {
  value?: string | null;
  onTextChange: (text: string) => void;
  /** Typing clears what was chosen. */
  onSelect?: (suggestion: Item | null) => void;
  suggestions: readonly Item[];
  /** Stands in the box while there is nothing to suggest. */
  whenEmpty?: ReactElement | null;
}

/** A text input with suggestions above it. */
export function AutoCompleteInput<Item extends Suggestion>({
  value,
  onTextChange,
  onSelect,
  suggestions,
  whenEmpty,
  isValid,
  onFocus,
  onBlur,
  ...input
}: AutoCompleteInputProps<Item>) {
  const theme = useTheme();
  const { isOpen, open, close, closeUnlessRefocused } = useOpenWithFocus();
  const { makeRoom, listStyle } = useRoomForBox();
  const field = useRef<View>(null);
  const change = useCallback(
    (text: string) => {
      open();
      onTextChange(text);
      onSelect?.(null);
    },
    [open, onTextChange, onSelect],
  );
  const choose = useCallback(
    (suggestion: Item) => {
      onTextChange(suggestion.label);
      onSelect?.(suggestion);
      keyboard.dismiss();
      focusFirstIn(field.current);
      close();
    },
    [close, onSelect, onTextChange],
  );
  const hasSuggestions = suggestions.length > 0;
  const isShown = isOpen && (hasSuggestions || Boolean(whenEmpty));
  const focusEvents: object = { onFocus: open, onBlur: closeUnlessRefocused };
  return (
    <SuggestionArea>
      <View ref={field} collapsable={false}>
        <TextFormFieldInput
          size="large"
          {...input}
          isValid={isValid}
          value={value}
          onChange={change}
          onFocus={(event) => {
            open();
            makeRoom();
            onFocus?.(event);
          }}
          onBlur={(event) => {
            closeUnlessRefocused();
            onBlur?.(event);
          }}
        />
      </View>
      {isShown && (
        <SuggestionList
          {...addTestID("suggestionsContainer")}
          {...focusEvents}
          count={suggestions.length}
          style={[
            styles.box,
            {
              backgroundColor: theme["background-basic-color-1"],
              borderColor: theme["color-basic-input-border"],
            },
          ]}
        >
          <ScrollView
            style={listStyle}
            keyboardShouldPersistTaps="handled"
            nestedScrollEnabled
            onContentSizeChange={(_width, height) => makeRoom(height)}
          >
            {!hasSuggestions && whenEmpty}
            {suggestions.map((suggestion) => (
              <MemoizedItem
                key={suggestion.key ?? suggestion.label}
                suggestion={suggestion}
                selected={isValid === true && value === suggestion.label}
                onPress={choose}
              />
            ))}
          </ScrollView>
        </SuggestionList>
      )}
    </SuggestionArea>
  );
}

const styles = StyleSheet.create({
  box: {
    position: "absolute",
    start: 0,
    end: 0,
    bottom: 80,
    borderWidth: 1,
    borderRadius: Dimensions.borderRadius,
    overflow: "hidden",
  },
});
