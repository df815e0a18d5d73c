import { type Ref, useCallback, useEffect, useImperativeHandle, useRef } from "react";
import { type ScrollView, type ScrollViewProps, View } from "react-native";
import Animated from "react-native-reanimated";
import { keyboard } from "src/platform/keyboard";
import { system } from "src/platform/system";
import { Dimensions, isSmallDevice } from "src/theme";
import { useCoveredHeight } from "./coveredHeight";

type AnimatedScrollProps = Parameters<typeof Animated.ScrollView>[0];

export interface KeyboardAwareScrollViewProps extends Omit<ScrollViewProps, "onScroll"> {
  /** Receives the scroll view. */
  scrollRef?: Ref<ScrollView>;
  /** May be an animated handler. */
  onScroll?: AnimatedScrollProps["onScroll"];
  /** Kept free between the focused input and the keyboard. */
  extraHeight?: number;
  /** Added to the keyboard's own height. */
  extraKeyboardHeight?: number;
}

const indicatorInsets = { right: 1 };

/** Where browsers scroll a focused input to: above the button that stands over the end of a form. */
const focusArea: object = { scrollPaddingBottom: 5 * Dimensions.contentSpacing };

/** The toolkit's types leave this one out. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

interface Frame {
  top: number;
  bottom: number;
}

const measure = (view: View | ScrollView): Promise<Frame> =>
  new Promise((resolve) => {
    (view as View).measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height }));
  });

/** The window shrinks above an opening keyboard before there is room to scroll. */
const nextLayout = () =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));

/** Scrolls until the focused input stands well above the keyboard, and never so far that the input's top is hidden. */
async function revealFocusedInput(scroller: Scroller, space: number, extraKeyboardHeight: number) {
  await nextLayout();
  const input = await keyboard.measureFocusedInput();
  const content = scroller.getInnerViewRef();
  if (!input || !content) {
    return;
  }
  const [frame, { top: contentTop }] = await Promise.all([measure(scroller), measure(content)]);
  const isInside = input.top >= contentTop && input.bottom > frame.top - 1;
  const end = Math.min(frame.bottom, input.keyboardTop - extraKeyboardHeight) - space;
  const distance = Math.min(input.bottom - end, input.top - frame.top);
  if (isInside && distance > 0) {
    scroller.scrollTo({ y: frame.top - contentTop + distance, animated: true });
  }
}

/** The scroll container of forms: the input that has the focus never hides behind the keyboard. */
export function KeyboardAwareScrollView({
  scrollRef,
  extraHeight = isSmallDevice() ? 200 : 250,
  extraKeyboardHeight = system.isIOS ? 100 : 0,
  children,
  ...props
}: KeyboardAwareScrollViewProps) {
  const scroller = useRef<Scroller>(null);
  useImperativeHandle(scrollRef, () => scroller.current as Scroller);
  const coveredHeight = useCoveredHeight();

  const reveal = useCallback(() => {
    if (scroller.current) {
      void revealFocusedInput(scroller.current, extraHeight, extraKeyboardHeight);
    }
  }, [extraHeight, extraKeyboardHeight]);
  useEffect(() => keyboard.onShow(reveal), [reveal]);

  return (
    <Animated.ScrollView
      keyboardShouldPersistTaps="handled"
      scrollIndicatorInsets={indicatorInsets}
      {...props}
      style={[focusArea, props.style]}
      ref={scroller}
      onFocus={reveal}
    >
      {children}
      {coveredHeight > 0 && <View style={{ height: coveredHeight + extraKeyboardHeight }} />}
    </Animated.ScrollView>
  );
}
