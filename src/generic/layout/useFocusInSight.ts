import { type RefObject, useEffect, useMemo, useRef, useState } from "react";
import type { ScrollView, View } from "react-native";
import { nextLayout } from "src/core";
import { keyboard } from "src/platform/keyboard";
import useLatestCallback from "use-latest-callback";
import { type FocusScene, type Frame, planFocusScroll } from "./focusScroll";
import type { Headroom } from "./headroom";

/** The toolkit's types leave this one out. */
export type Scroller = ScrollView & { getInnerViewRef(): View | null };

type Spacing = Pick<FocusScene, "footerHeight" | "extraHeight" | "extraKeyboardHeight">;

const LABEL_HEIGHT = 32;

const measure = (view: View | ScrollView): Promise<Frame> =>
  new Promise((resolve) => {
    (view as View).measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height }));
  });

async function measureScene(scroller: Scroller) {
  const innerView = scroller.getInnerViewRef();
  if (!innerView) {
    return null;
  }
  const [frame, content] = await Promise.all([measure(scroller), measure(innerView)]);
  // Browsers answer these a moment later, and scroll to what is typed meanwhile, which moves the input with its content.
  const input = await keyboard.measureFocusedInput();
  return input && { input, frame, content };
}

/** Keeps the focused input of a scroll view in sight. `reveal` is to be called whenever the room for it has changed. */
export function useFocusInSight(scroller: RefObject<Scroller | null>, spacing: Spacing) {
  // An input of a modal above this screen is none of this scroll view's business.
  const hasFocus = useRef(false);
  const asked = useRef(LABEL_HEIGHT);
  const [granted, setGranted] = useState<number | null>(null);

  const scrollToFocus = useLatestCallback(async () => {
    const scene = hasFocus.current && scroller.current && (await measureScene(scroller.current));
    if (scene) {
      const { offset, roomAbove } = planFocusScroll({ ...scene, ...spacing, headroom: asked.current });
      scroller.current?.scrollTo({ y: offset, animated: !keyboard.typingStopsScrolling });
      setGranted(roomAbove);
    }
  });
  const reveal = useLatestCallback(() => void nextLayout().then(scrollToFocus));
  useEffect(() => keyboard.onShow(reveal), [reveal]);

  const headroom = useMemo<Headroom>(
    () => ({
      granted,
      ask(height) {
        asked.current = height;
        reveal();
      },
    }),
    [granted, reveal],
  );
  const onFocus = () => {
    hasFocus.current = true;
    reveal();
  };
  const onBlur = () => {
    hasFocus.current = false;
    asked.current = LABEL_HEIGHT;
  };
  return { headroom, reveal, onFocus, onBlur };
}
