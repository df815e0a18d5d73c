import { useEffect, useRef, useState } from "react";
import { type KeyboardAvoidingViewProps, View } from "react-native";
import { keyboard } from "../keyboard";

/** The toolkit's own does nothing in browsers. */
export function KeyboardAvoidingView({ behavior: _, style, children }: KeyboardAvoidingViewProps) {
  const frame = useRef<View>(null);
  const [coveredHeight, setCoveredHeight] = useState(0);
  useEffect(() => {
    const stopFollowing = [
      keyboard.onShow(({ height }) => {
        const element = frame.current as unknown as HTMLElement;
        const { bottom } = element.getBoundingClientRect();
        setCoveredHeight(Math.max(0, bottom - (window.innerHeight - height)));
      }),
      keyboard.onHide(() => setCoveredHeight(0)),
    ];
    return () => {
      for (const stop of stopFollowing) {
        stop();
      }
    };
  }, []);
  return (
    <View ref={frame} style={[style, { paddingBottom: coveredHeight }]}>
      {children}
    </View>
  );
}
