import { memo, useEffect, useRef, useState } from "react";
import {
  type FocusEvent,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { _, addTestID } from "src/core";
import {
  type AccessoryProps,
  Button,
  clippedSideways,
  FORWARD,
  Icon,
  Input,
  type InputHandle,
  type InputProps,
} from "src/kit";
import { keyboard } from "src/platform/keyboard";
import { commonStyles, Dimensions, Icons, useAdjustedSize, useIsNarrow } from "src/theme";
import { ShrinkAnimatedWidthView, shrinkTiming } from "../layout/ShrinkAnimatedWidthView";

export interface AnimatedFreeTextSearchInputProps
  extends Omit<InputProps, "onFocus" | "onBlur" | "size" | "accessoryLeft" | "ref"> {
  onChangeText: (text: string) => void;
  onChangeFocus?: (isFocused: boolean) => void;
  onCancelPress?: () => void;
  /** Styles the row that holds the field and its button. */
  style?: StyleProp<ViewStyle>;
}

const { screenWidth, primarySpacing, secondarySpacing, ternarySpacing, iconTernary } = Dimensions;
const RESTING_WIDTH = screenWidth - 2 * primarySpacing + ternarySpacing;
const CANCEL_END = 10;
const LETTERS = 14;
/** From out of sight to its place. */
const CANCEL_TRAVEL = 130 * FORWARD;

const SearchIcon = ({ style }: AccessoryProps) => (
  <Icon name={Icons.SEARCH_OUTLINE} style={[style, { width: iconTernary, height: iconTernary }]} />
);

/** In a browser the focus may move on to the button; a phone's keyboard leaves without a successor. */
function movesInto(view: View | null, event: FocusEvent): boolean {
  const { relatedTarget } = event.nativeEvent as { relatedTarget?: unknown };
  const element = view as { contains?(other: unknown): boolean } | null;
  return Boolean(relatedTarget && element?.contains?.(relatedTarget));
}

// A press on the button would first take the focus from the field, and the button would slide off under the finger.
const keepsFieldFocused: object = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};

/** On a narrow screen, letters as large as elsewhere would cut the placeholder beside "Cancel". */
function useFittingLetters(): TextStyle {
  const fontSize = useAdjustedSize(LETTERS);
  return { fontSize: useIsNarrow() ? Math.min(fontSize, LETTERS + 1) : fontSize };
}

/** A search field that makes room for a "Cancel" button while it has the focus. */
export const AnimatedFreeTextSearchInput = memo(function AnimatedFreeTextSearchInput({
  onChangeText,
  onChangeFocus,
  onCancelPress,
  style,
  testID = "animatedFreeTextSearch",
  textStyle,
  ...input
}: AnimatedFreeTextSearchInputProps) {
  const field = useRef<InputHandle>(null);
  const cancelArea = useRef<View>(null);
  const cancelWidth = useRef(5 * primarySpacing);
  const [isFocused, setFocused] = useState(false);
  const transition = useSharedValue(0);
  useEffect(() => {
    transition.value = withTiming(isFocused ? 1 : 0, shrinkTiming);
  }, [isFocused, transition]);
  const cancelPosition = useAnimatedStyle(() => ({
    transform: [{ translateX: CANCEL_TRAVEL * (1 - transition.value) }],
  }));

  const changeFocus = (next: boolean) => {
    setFocused(next);
    onChangeFocus?.(next);
  };
  const leave = (event: FocusEvent) => {
    if (!movesInto(cancelArea.current, event)) {
      changeFocus(false);
    }
  };
  const enter = (event: FocusEvent) => {
    changeFocus(true);
    // An iPhone selects nothing in a field that has the focus from the start, and is alone in telling its text here.
    const { text } = event.nativeEvent as { text?: string };
    if (text && input.selectTextOnFocus) {
      field.current?.setSelection?.(0, text.length);
    }
  };
  const cancel = () => {
    keyboard.dismiss();
    changeFocus(false);
    onChangeText("");
    field.current?.clear();
    onCancelPress?.();
  };
  const hiddenWhileResting: object = { inert: !isFocused, "aria-hidden": !isFocused };

  return (
    <View style={[styles.row, style]}>
      <ShrinkAnimatedWidthView
        condition={isFocused}
        initialValue={RESTING_WIDTH}
        shrinkValue={RESTING_WIDTH - cancelWidth.current - ternarySpacing}
        style={styles.field}
      >
        <Input
          accessibilityLabel={input.placeholder}
          {...input}
          {...addTestID(testID)}
          ref={field}
          size="medium"
          numberOfLines={1}
          accessoryLeft={SearchIcon}
          onChangeText={onChangeText}
          onFocus={enter}
          onBlur={leave}
          textStyle={[commonStyles.textInput, useFittingLetters(), textStyle]}
        />
      </ShrinkAnimatedWidthView>
      <Animated.View style={[styles.cancel, cancelPosition]}>
        <View
          ref={cancelArea}
          {...hiddenWhileResting}
          {...keepsFieldFocused}
          onBlur={leave}
          onLayout={({ nativeEvent }: LayoutChangeEvent) => {
            cancelWidth.current = nativeEvent.layout.width;
          }}
        >
          <Button
            appearance="ghost"
            status="basic"
            size="medium"
            onPress={cancel}
            {...addTestID("cancelButton")}
          >
            {_("Cancel")}
          </Button>
        </View>
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", ...clippedSideways },
  field: { marginStart: secondarySpacing },
  cancel: { position: "absolute", top: 0, bottom: 0, end: CANCEL_END, justifyContent: "center" },
});
